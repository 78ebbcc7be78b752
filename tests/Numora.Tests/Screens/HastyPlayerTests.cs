/*
 * Presses random buttons, drags and goes back at short intervals, then checks that the screens are
 * still in order. Each round does a few acts through Act, waits until messages and movements are
 * over, and calls AssertWhole. The presses are collected in _done, so that a failure names the
 * last ten.
 */
using System.Numerics;
using Engine.Input;
using Tolvane.Screens;
using Tolvane.Screens.Host;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Screens;

/// <summary>Somebody presses whatever there is, often before the last thing has opened or closed.</summary>
public sealed class HastyPlayerTests : RunningGame
{
    private const int Rounds = 40;
    private const float LongestWords = 7;

    /// <summary>Leads to the first steps, which have no buttons.</summary>
    private const string Lesson = "How to play";

    private readonly List<string> _done = [];

    /// <summary>
    /// Searched anew on each read, as every press may change the screen. Covered buttons are left
    /// out, since a player could not press them either.
    /// </summary>
    private List<VelkoButton> Buttons => Game.Host.Stage.Root.GetAllInChildren<VelkoButton>()
        .Where(button => button.IsActiveAndEnabled && button.Node.Name != Lesson && Game.IsReachable(button.Node))
        .ToList();

    [Theory]
    [InlineData(11)]
    [InlineData(18)]
    public void Every_screen_is_there_once_and_can_be_left(int seed)
    {
        var random = new Random(seed);
        for (var round = 0; round < Rounds; round++)
        {
            // One to five acts, with 0 to 11 sixtieths of a second after each. At 0 the next act
            // follows at once.
            for (var act = random.Next(1, 6); act > 0; act--)
            {
                Act(random);
                Game.Advance(random.Next(12) / 60.0);
            }

            Game.Advance(LongestWords);
            AssertWhole();
            // After about one round in four the home screen is asked for without waiting, so the
            // next acts may fall into its opening.
            if (random.Next(4) == 0)
                ScreenManager.OpenHomeScreen();
        }
    }

    private void Act(Random random)
    {
        // Ten of the twelve numbers press a button, if there is any to press.
        var choice = random.Next(12);
        if (choice == 0)
            Game.Press(Key.Escape);
        else if (choice == 1)
            Game.Drag(new Vector2(600, 1300), new Vector2(random.Next(2) * 1100, 1300), seconds: 0.1);
        else if (Buttons is { Count: > 0 } buttons)
            Press(buttons[random.Next(buttons.Count)]);
    }

    private void Press(VelkoButton button)
    {
        // Noted before the tap, so that a tap that throws is in the list as well.
        _done.Add($"{ScreenManager.GetCurrentScreen()}: {button.Node.Name}");
        Game.Tap(button.Node);
    }

    private void AssertWhole()
    {
        var shown = Game.Host.Stage.Root.GetAllInChildren<ZumScreenContainer>(inactive: true)
            .Select(container => container.Node.Name)
            .Where(name => name.EndsWith("_container", StringComparison.Ordinal))
            .ToList();
        // One container for the screen and one for each popup: two popups need three. Inactive
        // containers count, so one left behind hidden fails too. Without a top screen the sum is
        // null, which equals no count, and the check fails.
        var isWhole = shown.Count == 1 + ScreenManager.GetTopScreen()?.Popups.Count && Buttons.Count > 0;
        Assert.True(isWhole, $"{string.Join(", ", shown)} after {string.Join(", ", _done.TakeLast(10))}");
    }
}
