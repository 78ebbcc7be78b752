using System.Text.RegularExpressions;
using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Scene;
using Engine.Typography;
using Numora.Daily;
using Tolvane.Screens;

namespace Playtest;

/// <summary>Leads from a solved board to the next one, by the buttons and lines that a player would tap.</summary>
internal static partial class WayOn
{
    private const double Pause = 0.5;
    private const int MostTaps = 120;

    public static void Follow(HeadlessGame game, BoardPlayer player)
    {
        for (var taps = 0; taps < MostTaps; taps++)
        {
            Wait(game);
            // After a day of the calendar the player chooses the next one there, and a guide shows the way itself.
            if (player.SeesOpenBoard || ScreenManager.GetTopScreen() is DailyChallengeScreen || BoardPlayer.GuideWaits)
                return;
            TakeStep(game);
        }

        throw new InvalidOperationException($"no way leads to the next level. Visible: {game.VisibleTexts}");
    }

    /// <summary>Taps what leads on, or closes what has none.</summary>
    public static void TakeStep(HeadlessGame game)
    {
        if (FindWay(game) is { } way)
            game.Tap(way);
        else if (ScreenManager.IsAnyPopupOpen())
            game.Press(Key.Escape);
    }

    /// <summary>Workers keep up: the next screen may wait for what they load.</summary>
    public static void Wait(HeadlessGame game)
    {
        var end = game.Time.Realtime + Pause;
        game.AdvanceUntil(() => game.Time.Realtime >= end, Pause + 1);
    }

    private static Node? FindWay(HeadlessGame game) => game.Host.Stage.Root.GetAllInChildren<TextLabel>()
        .Where(label => Words().IsMatch(label.Text))
        .Select(label => label.Node)
        .LastOrDefault(game.IsReachable);

    [GeneratedRegex(@"^((Relax |Expert )?Level \d+|Next chapter|Next Level|Continue|Tap to (continue|skip)|Not now|No,? thanks)$", RegexOptions.IgnoreCase)]
    private static partial Regex Words();
}
