/*
 * Plays the closing scene of a duel on an overlay above the board. Show copies flags, scores and
 * lives to its own pair of sides, picks one of four ribbon texts and starts the ShowUI routine.
 * That routine fades in veil, scores and ribbon in turn and then calls the given callback, which
 * leads on to the next popup. In a wide window FlyIn also moves the sides in from where the
 * display had them.
 */
using System.Collections;
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Duels.Match;

/// <summary>The end of a duel over its board: how both stood, and why it is over.</summary>
internal sealed class BattleModeGameEndUiManager : Component
{
    private const float RibbonRow = 835;
    private const float LongLine = 56;
    private const float WideRibbonRow = 373;
    private const float FlightSeconds = 0.4f;
    private const float VeilSeconds = 0.2f;

    // By result: the first two are the player's wins.
    private static readonly string[] ResultTexts =
        ["You solved it first!", "Your opponent ran out of lives!", "Your opponent finished first!", "You ran out of lives!"];

    public required CanvasGroup Veil { get; init; }

    public required CanvasGroup ScoreCanvasGroup { get; init; }

    public required DuelSide Player { get; init; }

    public required DuelSide Opponent { get; init; }

    public void Show(BattleModeUIManager hud, DuelScore score, bool hasPlayerWon, Action ended)
    {
        Node.SetActive(true);
        Player.Flag.Show(hud.Player.Flag.Flag, 0);
        Opponent.Flag.Show(hud.Opponent.Flag.Flag, 0);
        // No animation, because the scores are still invisible: their group starts at alpha 0.
        Player.ShowScore(score.PlayerScore, score.TotalScore, withAnimation: false);
        Opponent.ShowScore(score.OpponentScore, score.TotalScore, withAnimation: false);
        Player.Lives.Show(score.PlayerLives);
        Opponent.Lives.Show(score.OpponentLives);
        (Veil.Alpha, ScoreCanvasGroup.Alpha) = (0, 0);
        if (GameHost.Require().Stage.IsWide)
            FlyIn(hud);
        StartRoutine(ShowUI(MakeRibbon(GetResult(score, hasPlayerWon)), ended));
    }

    /// <summary>
    /// Gives the index into ResultTexts, reading the cause from the lives left. A win over an
    /// opponent with 2 lives is 0, over one with none 1; a defeat with a life left is 2, with none
    /// 3. The order of the arms matters, as the second takes every other win.
    /// </summary>
    private static int GetResult(DuelScore score, bool hasPlayerWon) => (hasPlayerWon, score) switch
    {
        (true, { OpponentLives: > 0 }) => 0,
        (true, _) => 1,
        (_, { PlayerLives: > 0 }) => 2,
        _ => 3,
    };

    private CanvasGroup MakeRibbon(int result)
    {
        var text = Ribbons.Make(Node, ResultTexts[result], result < 2 ? ButtonKind.Jade : ButtonKind.Coral, RibbonRow);
        // These two texts are the longest of the four and get their own font size.
        if (result is 1 or 2)
            text.FontSize = LongLine;
        // The text lies inside the ribbon, so it is the parent that has to be placed and faded.
        var ribbon = text.Node.Parent!;
        ribbon.Rect.Wide((rect, _) => rect.Below(0, WideRibbonRow));
        return ribbon.Add<CanvasGroup>(group => group.Alpha = 0);
    }

    /// <summary>In a wide window both come from their places beside the board.</summary>
    private void FlyIn(BattleModeUIManager hud)
    {
        foreach (var (from, side) in new[] { (hud.Player, Player), (hud.Opponent, Opponent) })
        {
            var (rect, place) = (side.Node.Rect, side.Node.Rect.AnchoredPosition);
            // The two sides hang under different parents, so the way between them is measured in
            // world coordinates and added to the resting place, which was read before the move.
            var way = from.Node.Rect.WorldCentre - rect.WorldCentre;
            rect.AnchoredPosition = place + way.AsVector2();
            // Starts as wide as the side in the display: one half as wide as DuelSide.Width gives
            // a scale of 0.5, which then grows to 1.
            rect.Scale = from.Node.Rect.Width / DuelSide.Width;
            Tween.Anchored(rect, place, FlightSeconds, Theme.Style.Motion.Ease.InOut, VeilSeconds);
            Tween.Scale(rect, 1, FlightSeconds, Theme.Style.Motion.Ease.InOut, VeilSeconds);
        }

        // Fades out the sides of the display from 0.2 to 0.4 seconds, just as their doubles set
        // off.
        Tween.Alpha(hud.LevelInfo.Add<CanvasGroup>(), 0, VeilSeconds, delay: VeilSeconds);
    }

    /// <summary>
    /// The waits add up to 0.2 + 0.8 + 1.7 = 2.7 seconds before the callback; each includes the
    /// fade before it and, for the last two, a pause to read.
    /// </summary>
    private IEnumerator ShowUI(CanvasGroup ribbon, Action ended)
    {
        Tween.Alpha(Veil, 1, VeilSeconds);
        yield return Wait.Seconds(VeilSeconds);
        Tween.Alpha(ScoreCanvasGroup, 1, 0.3f);
        yield return Wait.Seconds(0.3f + 0.5f);
        Tween.Alpha(ribbon, 1, 0.2f);
        yield return Wait.Seconds(0.2f + 1.5f);
        ended();
    }
}
