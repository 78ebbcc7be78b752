/*
 * Plays at random on a running game and checks after each burst of input that the screens have
 * settled. A round may skip some hours, then does one to five acts a few frames apart with sudden
 * changes of window size, waits, and asserts that the screen stack, the window bounds and the
 * coins are right. All choices come from one generator made from the seed, so a failing seed can
 * be repeated. The list of things done goes into the failure messages, and the ledger follows the
 * coins from one start of the game to the next.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Scene;
using Numora.Board;
using Numora.Economy;
using Playtest;
using Tests.Shared;
using Tolvane.Inventory;
using Tolvane.Screens;
using Tolvane.Screens.Host;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Screens;

/// <summary>Somebody presses whatever there is for a day, often before the last thing has opened or closed, in any window.</summary>
public sealed class HastyPlayerTests : RunningGame
{
    private const int Rounds = 40;
    /// <summary>
    /// The average per round: one round in four sleeps 0 to 287 minutes, about 144, which makes 36
    /// a round and some 24 hours in 40 rounds.
    /// </summary>
    private const int MinutesBetween = 36;
    private const float LongestWords = 7;

    /// <summary>Twenty seconds for an opponent, and then the countdown.</summary>
    private const int LongestWayToDuel = 28;

    /// <summary>More than any feature asks for.</summary>
    private const int MostLevels = 80;

    /// <summary>Leads to the first steps, which have no buttons.</summary>
    private const string Lesson = "How to play";

    private static readonly Vector2[] Shapes = [new(295, 639), new(640, 360), new(320, 240), new(500, 500), new(860, 360), new(384, 512), new(240, 800)];

    private readonly List<string> _done = [];
    private Ledger _ledger = new();

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, LongCheck.Count(sample: 3, whole: 50))];

    private List<VelkoButton> Buttons => Game.Host.Stage.Root.GetAllInChildren<VelkoButton>()
        .Where(button => button.IsActiveAndEnabled && button.Node.Name != Lesson && Game.IsReachable(button.Node))
        .ToList();

    /// <summary>
    /// Inactive containers are included, so a screen that was hidden but not removed is counted
    /// too.
    /// </summary>
    private List<string> Shown => Game.Host.Stage.Root.GetAllInChildren<ZumScreenContainer>(inactive: true)
        .Select(container => container.Node.Name)
        .Where(name => name.EndsWith("_container", StringComparison.Ordinal))
        .ToList();

    /// <summary>
    /// One container for the top screen and one for each of its popups: with two popups there must
    /// be exactly three. Without a top screen the sum is null and the answer is false. A button
    /// within reach is needed as the way out.
    /// </summary>
    private bool IsWhole => Shown.Count == 1 + ScreenManager.GetTopScreen()?.Popups.Count && Buttons.Count > 0;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Every_screen_is_there_once_and_can_be_left(int seed)
    {
        var random = new Random(seed);
        Get<PlayerProgressManager>().SetLevelIndex(random.Next(MostLevels), LevelMode.Relax);
        ScreenManager.OpenHomeScreen();
        for (var round = 0; round < Rounds; round++)
        {
            if (random.Next(4) == 0)
                Sleep(random.Next(8 * MinutesBetween));
            for (var act = random.Next(1, 6); act > 0; act--)
            {
                Act(random);
                // Waits 0 to 11 frames, at 60 a second, so the next act often falls into a running
                // transition.
                Game.Advance(random.Next(12) / 60.0);
                // In the middle of whatever that has set in motion.
                if (random.Next(3) == 0)
                    Resize(Shapes[random.Next(Shapes.Length)]);
            }

            Game.Advance(LongestWords);
            // Before a duel there is nothing to press for a while.
            for (var second = 0; second < LongestWayToDuel && !IsWhole; second++)
                Game.Advance(1);
            AssertWhole();
            AssertInWindow();
            if (random.Next(4) == 0)
                ScreenManager.OpenHomeScreen();
            else if (random.Next(2) == 0 && new BoardPlayer(Game) is { SeesOpenBoard: true } player)
                player.Solve(random.Next(1, 30));
        }
    }

    /// <summary>After a long time the game begins anew.</summary>
    private void Sleep(int minutes)
    {
        _done.Add($"{minutes} min");
        Game.SkipTo(Game.Time.Now.AddMinutes(minutes));
        Game.Advance(1);
        Game.AdvanceUntil(() => GameStart.IsOver() && ScreenManager.GetTopScreen() != null);
        // The old ledger belongs to the game before the new start, so counting begins again.
        _ledger = new Ledger();
    }

    private void Resize(Vector2 size)
    {
        _done.Add($"{size}");
        Game.Resize(size.X, size.Y);
    }

    private void Act(Random random)
    {
        // Of the twelve numbers 0 is Escape. With a tile in reach 1 to 4 drag it, and the rest
        // press a button. Without a tile 1 swipes to the left or right, and 2 to 4 press a button
        // as well.
        var choice = random.Next(12);
        if (choice == 0)
            Game.Press(Key.Escape);
        else if (Game.Host.Stage.Root.GetAllInChildren<DraggableTileView>().Find(tile => Game.IsReachable(tile.Node)) is { } tile && choice < 5)
            HoldWhileTurning(tile.Node, Shapes[random.Next(Shapes.Length)]);
        else if (choice == 1)
            Game.Drag(new Vector2(600, 1300), new Vector2(random.Next(2) * 1100, 1300), seconds: 0.1);
        else if (Buttons is { Count: > 0 } buttons)
            Press(buttons[random.Next(buttons.Count)]);
    }

    private void HoldWhileTurning(Node tile, Vector2 size)
    {
        var hand = HeadlessGame.Centre(tile);
        Game.Press(hand);
        Game.MoveTo(hand, hand + new Vector2(40, 300), seconds: 0.1);
        // The window changes while the tile is held, and the release comes at the old point, which
        // may now lie elsewhere in the layout.
        Resize(size);
        Game.Release(hand);
    }

    private void Press(VelkoButton button)
    {
        // Noted before the tap, so that a tap that fails is in the list too.
        _done.Add($"{ScreenManager.GetCurrentScreen()}: {button.Node.Name}");
        Game.Tap(button.Node);
    }

    /// <summary>Whatever size the window had when the screen opened.</summary>
    private void AssertInWindow()
    {
        // A popup lies over its screen, so it is the one to be checked while it is open.
        var screen = ScreenManager.GetPopupIfAnyOpen() ?? ScreenManager.GetTopScreen()!;
        var faults = ScreenCheck.FindFaults(Game, screen.Container!.Node).Where(fault => fault.EndsWith("leaves the window", StringComparison.Ordinal)).ToList();
        Assert.True(faults.Count == 0, $"{screen.GetType().Name}: {string.Join("; ", faults)} after {string.Join(", ", _done.TakeLast(10))}");
    }

    private void AssertWhole()
    {
        Assert.True(IsWhole, $"{string.Join(", ", Shown)} after {string.Join(", ", _done.TakeLast(10))}");
        _ledger.Listen();
        _ledger.Compare(NumoraInventory.Coins.Value, Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins));
        Assert.Empty(_ledger.Faults);
    }
}
