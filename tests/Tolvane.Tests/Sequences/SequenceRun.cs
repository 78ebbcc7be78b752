/*
 * Sets up what the sequence tests share: a game with screens, an ActionSequenceManager holding the
 * given sequences, and a Note step that writes to a static log. The constructor finishes the
 * manager's initialisation, so a test can call Play at once. Failures of a sequence go into the
 * same log as its steps, which keeps their order visible.
 */
using Engine.Scene;
using Tolvane.Sequences.Actions;
using Tolvane.Tests.Screens;

namespace Tolvane.Tests.Sequences;

/// <summary>A game with screens whose sequences a test writes itself. What steps do is noted in <see cref="Log"/>.</summary>
internal sealed class SequenceRun : IDisposable
{
    private readonly ScreenRun _screens = new();

    public SequenceRun(params GameActionSequenceAsset[] sequences)
    {
        // The list is static and outlives a run, so entries of the test before would otherwise
        // show up here.
        Note.Log.Clear();
        var node = new Node("Sequences");
        // The executor is made first, and both join the node before it enters the scene.
        Manager = node.Add(new ActionSequenceManager { GameActionsExecutor = node.Add(new GameActionExecutor { SeqList = sequences }) });
        node.SetParent(Game.Host.Stage.AddScene("Game").Node);
        // Read through a lambda, so a test may still change IsNew after construction.
        Manager.Names.AddCondition("Player.IsNew", () => IsNew);
        Manager.Names.AddDuration("Player.Patience", () => 0.5f);
        Game.Finish(Manager.Initialize());
        Manager.SequenceFailed += name => Note.Log.Add($"failed {name}");
    }

    public ActionSequenceManager Manager { get; }

    public GameRun Game => _screens.Game;

    public List<string> Rows => _screens.Rows;

    public bool IsNew { get; set; } = true;

    public string Log => string.Join(' ', Note.Log);

    public static GameActionSequenceAsset Write(string name, params GameAction[] steps) =>
        new() { SequenceName = name, ShouldSaveStatus = false, ActionsList = steps };

    public void Play(string name, SequenceTrackData? trackData = null) => Manager.ExecuteSequence(name, trackData ?? new SequenceTrackData());

    public void Do(string what) => GameActionEvents.RaiseGameActionComplete(what);

    public void Dispose() => _screens.Dispose();
}

/// <summary>A step that is over at once.</summary>
internal sealed class Note(string text) : GameAction
{
    public static List<string> Log { get; } = [];

    protected override void GameActionLogic()
    {
        // Logged before the throw, so a broken step still shows that it was reached.
        Log.Add(text);
        if (text == "broken")
            throw new InvalidOperationException("A step breaks.");
    }

    /// <summary>
    /// The minus sign tells a clean-up from a play of the same step.
    /// </summary>
    protected override void OnGameActionTerminated() => Log.Add($"-{text}");
}
