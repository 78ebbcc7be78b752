/*
 * Puts the first-steps sequence, with its executor and manager, on a node of the given scene. If a
 * sequence fails, the home screen opens instead, so the player isn't left without one.
 */
using Engine.Scene;
using Numora.Tutorial;
using Tolvane.Screens;
using Tolvane.Sequences.Actions;

namespace Numora.Boot;

/// <summary>The authored sequences of the game, on its first scene.</summary>
internal static class GameSequences
{
    public static void Add(Node scene)
    {
        var node = new Node("Sequences");
        var executor = node.Add(new GameActionExecutor { SeqList = [QuorrelFtueSequence.Asset] });
        var manager = node.Add(new ActionSequenceManager { GameActionsExecutor = executor });
        manager.SequenceFailed += _ => ScreenManager.OpenHomeScreen(new ZumScreenData { StartSource = "ftue" });
        // Joins the scene last, when executor, manager and failure handler are in place.
        node.SetParent(scene);
    }
}
