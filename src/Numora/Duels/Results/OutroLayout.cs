/*
 * Builds the outro of a duel: backdrop, light, title, both cards, time, points, quest, confetti
 * and tap area. Parts are placed for a tall window first, and Wide adds the rule for a wide one.
 * The widgets are handed to the popup, which fills them in Initialize and later animates them. The
 * points row needs more than a second place, so a follower rearranges it when the shape of the
 * window changes.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Duels.Results;

/// <summary>Both players side by side over the darkened mountains.</summary>
internal static class OutroLayout
{
    private const float TitleRow = 372;
    private const float TitleSize = 156;
    private const float LightRow = 1090;
    private const float PointsWidth = 1080;
    private const float PointsHeight = 230;
    private const float LeagueSize = 210;

    /// <summary>In a wide window all but the quest stands between the two cards.</summary>
    private const float WideTitle = 136;

    /// <summary>The title leaves the crown its place on either card.</summary>
    private const float Crown = 156;
    private const float WideTime = 400;
    private const float WidePoints = 575;
    private const float WideLeague = 810;
    private const float WideLeagueSize = 230;
    private const float WideTap = 1252;

    public static ITemplate Template => ScreenTemplate.Of<GameOverOutroPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, Places.Duels);
        Cards.Dim(background, 0.7f);
        // A node around the halo, so that the popup can switch the light on for a win and off for
        // a loss.
        popup.WinLight = Node.Filling("Won", background);
        Lights.Halo(popup.WinLight, LightRow, 1300, Theme.Style.Colour.HoneyLight, core: 200)
            .Rect.Wide((rect, _) => rect.Centre(0, 0));
        // In a wide window the title gets the room between the cards, less the crown on both
        // sides. If WideX gives 700, the width is 2 * (700 - 156) = 1088.
        popup.Title = Texts.Centred(content, "", Lettering.Scene(TitleSize), 0, TitleRow, 1080)
            .Wide((rect, frame) => rect.Below(0, WideTitle, 2 * (ResultSide.WideX(frame) - Crown), rect.SizeDelta.Y));
        // The last argument is the side: 1 puts the opponent on the right, -1 the player on the
        // left.
        popup.Opponent = ResultSide.Make(content, 1);
        popup.Player = ResultSide.Make(content, -1);
        popup.TimeElapsedText = TimeChip(content, 1592);
        BuildPoints(popup, content);
        popup.Quest = QuestPlate.Make(content, 2064);
        popup.ConfettiOnWin = Confetti.Make(content);
        // Holds both the line of text and the tap area, so the popup shows or hides them together.
        popup.TapToContinue = Node.Filling("Tap", content);
        // The call returns the text, but the plate around it has to move, hence the step to the
        // parent.
        Plates.TapLine(popup.TapToContinue, "Tap to continue", 2260).Node.Parent!.Rect.Wide((rect, _) => rect.Below(0, WideTap));
        TapAnywhere.Make(popup.TapToContinue, "Continue", popup.OnTap).IsWayOut = true;
    });

    /// <summary>
    /// The given height counts for a tall window; a wide one uses WideTime instead.
    /// </summary>
    private static VelkoText TimeChip(Node content, float y)
    {
        var chip = Plates.Row(content, new FlatPart(Theme.Style.Colour.Plum), 0, y, height: 88, padding: 40);
        chip.Rect.Wide((rect, _) => rect.Below(0, WideTime));
        Plates.Keep(Surfaces.Art(chip, "clock", 0, 0, 48, Theme.Style.Colour.Porcelain).Node, 48);
        return Texts.Centred(chip, "", Lettering.Label(46, Theme.Style.Colour.Porcelain), 0, 44, 0);
    }

    /// <summary>Points and league in a line, or in a wide window one above the other.</summary>
    private static void BuildPoints(GameOverOutroPopup popup, Node content)
    {
        var row = new Node("Points", content);
        row.Rect.Top(0, 1808, PointsWidth, PointsHeight).Wide((rect, _) => rect.Below(0, WidePoints));
        // Sets points and badge side by side with a gap of 60, as long as it is enabled.
        var line = Plates.Line(row, 0, 60);
        popup.PointsEarnedText = Texts.Centred(row, "", Lettering.Scene(Theme.Style.Type.Size.Reward, Theme.Style.Colour.HoneyLight), 0, 115, 0).Raw();
        popup.League = Surfaces.Art(row, "duel-badge-0", 0, PointsHeight / 2, LeagueSize);
        Plates.Keep(popup.League.Node, LeagueSize);
        row.Add(new ShapeFollower
        {
            Follow = stage =>
            {
                // Switched off in a wide window, as it would otherwise go on placing the two
                // children in a line against the places set below.
                line.Enabled = !stage.IsWide;
                // In a tall window the line does the placing, so nothing more is set here.
                if (!stage.IsWide)
                    return;

                popup.PointsEarnedText.Node.Rect.Top(0, PointsHeight / 2, PointsWidth, PointsHeight);
                // The places count from the row, which itself stands at WidePoints. The points are
                // at 115, and the badge 810 - 575 = 235 lower, at 350.
                popup.League.Node.Rect.Top(0, PointsHeight / 2 + WideLeague - WidePoints, WideLeagueSize, WideLeagueSize);
            },
        });
    }
}
