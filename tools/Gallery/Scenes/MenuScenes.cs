/*
 * Shows the game's menu pieces with sample values: event buttons, calendar days, an information
 * popup and the home screen in wide form. EventButtons and Home call Understudies.Bind before they
 * make anything from the game. The event buttons are built at rest; Upgrade, run as that scene's
 * Play, then changes one of them on the live stage.
 */
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.BonusPuzzle;
using Numora.CrossPromotion;
using Numora.Daily;
using Numora.Duels;
using Numora.Home;
using Numora.Jigsaw;
using Numora.Leaderboard;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Numora.Quests;
using Numora.Race;
using Numora.Screens.Features;

namespace Gallery.Scenes;

/// <summary>What menus are made of.</summary>
internal static class MenuScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("event-buttons", EventButtons) { Moments = [0.35], Play = (game, _) => Upgrade(game) },
        new("calendar-days", Days),
        new("info-popup", Information) { Moments = [0.7, 2.5] },
        new("home-wide", Home) { IsWide = true },
    ];

    private static void Days(Node page)
    {
        foreach (var (i, look) in Enum.GetValues<DayLook>().Index())
        {
            // Centres four looks, 146 apart: -219, -73, 73 and 219. Another DayLook would put the
            // row off centre.
            var day = Surfaces.Part(page, Parts.Day(look), (i - 1.5f) * 146, 600, 134, 162).Node;
            var colour = look == DayLook.Selected ? Theme.Style.Colour.Porcelain : Theme.Style.Colour.Ink;
            Texts.Centred(day, $"{i + 8}", Lettering.Number(52, colour), 0, 81, 120).Raw();
        }
    }

    private static void EventButtons(Node page)
    {
        Understudies.Bind();
        BaseEventButton[] buttons =
        [
            DlrButton.Make(page, -456, 300), LeaderBoardButton.Make(page, -228, 300),
            DesertRaceButton.Make(page, 0, 300), AdwallButton.Make(page, 228, 300),
            JigsawButton.Make(page, 456, 300), BonusPuzzleButton.Make(page, -456, 560),
            VureRivuroButton.Make(page, -228, 560), DailyChallengeButton.Make(page, 0, 560), BattleModeButton.Make(page, 228, 560),
        ];
        // A second leaderboard button, kept out of the array and made last, which Upgrade relies
        // on.
        var upgraded = LeaderBoardButton.Make(page, 456, 560);
        upgraded.ContentText.SetText("Completed");
        // The cast depends on the order above: index 2 must stay the DesertRaceButton, or it
        // throws.
        var race = (DesertRaceButton)buttons[2];
        race.ContentText.SetText("Claim");
        race.LevelCompletedText.Text = "3";
    }

    /// <summary>As it looks from the second league on.</summary>
    private static void Upgrade(HeadlessGame game)
    {
        // Two leaderboard buttons are on the page; Last takes the one at 456, 560, as long as
        // children are listed in the order they were added.
        var button = game.Host.Stage.Root.GetAllInChildren<LeaderBoardButton>().Last();
        button.Look.Button.Face().Kind = ButtonKind.Honey;
        button.ShinePlayer.Play();
    }

    private static void Information(Node page)
    {
        var popup = new Node("Popup", page).Add<Sample>();
        InfoLayout.Build(
            popup, page, page, "Daily quests",
            new InfoCard("Three new quests every day", plate => Row(plate, "quest-equations", "quest-levels", "expert-gem")),
            new InfoCard("Finish them to claim rewards", plate => Row(plate, "coins-2", "item-hint")),
            new InfoCard("Finish all three to grow your streak", plate => Row(plate, "streak-1", "streak-2", "streak-3")));
    }

    private static void Row(Node plate, params string[] pictures)
    {
        // Centres the pictures 140 apart, however many: two stand at -70 and 70, three at -140, 0
        // and 140.
        for (var i = 0; i < pictures.Length; i++)
            Surfaces.Art(plate, pictures[i], (i - (pictures.Length - 1) / 2f) * 140, 188, 130);
    }

    private static void Home(Node page)
    {
        Understudies.Bind();
        var play = ((HomeScreen)HomeLayout.Template.Create(page)).FirstLevelModeButtons!;
        play.RelaxBtnText.SetText("Relax Level {0}", 148);
        play.ExpertBtnText.SetText("Expert Level {0}", 12);
    }

    /// <summary>
    /// Adds nothing to BaseInfoPopup; it gives Information a type to add to the node and pass to
    /// Build.
    /// </summary>
    private sealed class Sample : BaseInfoPopup;
}
