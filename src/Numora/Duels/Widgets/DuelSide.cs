/*
 * Shows one side's standing during a duel: flag, lives, score and a progress bar. Make builds the
 * plate for the tall layout, and InColumn adds the smaller placement for a wide window. ShowScore
 * is called with each new score and compares it with the last one to choose between setting the
 * bar and animating it. When the flag is missing, the other parts move to the middle in both
 * layouts, by CloseUp in the tall one and by PlaceWide in the wide one.
 */
using Engine.Motion;
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Board;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Duels.Widgets;

/// <summary>How one of the two stands: flag, lives, tiles in place. The player is jade and left, the opponent coral and right.</summary>
internal sealed class DuelSide : Component
{
    public const float Width = 528;
    public const float Height = 204;

    private const float Foot = 10;
    private const float FlagWidth = 168;
    /// <summary>
    /// Places are measured from the plate's outer edge. Multiplying by the side mirrors them: the
    /// flag's middle lies 264 - 110 = 154 left of centre for the player, and 154 right of it for
    /// the opponent.
    /// </summary>
    private const float FlagPlace = 110;
    private const float FlagRow = 80;
    private const float LivesPlace = 316;
    private const float LivesRow = 53;
    private const float ScorePlace = 223;
    private const float ScoreRow = 117;
    private const float BarRow = 168;
    private const float BarWidth = 480;
    private const float BarHeight = 32;
    private const float BeatSeconds = 0.2f;
    private const float BarSeconds = 0.25f;

    private const float PlateGap = 24;
    private const float WideRow = 266;
    private const float WideMargin = 22;

    /// <summary>Width of a plate in the wide column, for which its parts are given.</summary>
    private const float WidePlate = 368;

    /// <summary>
    /// The last score shown; -1 until the first one, which is therefore set without animation.
    /// </summary>
    private int _shown = -1;
    /// <summary>
    /// -1 for the player on the left, 1 for the opponent on the right; the sign for all mirrored
    /// positions.
    /// </summary>
    private int _side;

    public required FlagFrame Flag { get; init; }

    public required LifeRow Lives { get; init; }

    public required VelkoText Score { get; init; }

    public required Slider Bar { get; init; }

    /// <param name="y">The plate's middle.</param>
    public static DuelSide Make(Node parent, bool isPlayer, float y)
    {
        var style = Theme.Style;
        var side = isPlayer ? -1 : 1;
        var part = Parts.Plaque with
        {
            FootHeight = Foot,
            Radius = 48,
            Border = new Border(isPlayer ? style.Colour.JadeLight : style.Colour.CoralLight, 6),
        };
        // The middles lie (528 + 24) / 2 = 276 to either side, which leaves PlateGap between the
        // plates.
        var plate = Surfaces.Part(parent, part, side * (Width + PlateGap) / 2, y, Width, Height).Node;
        plate.Name = isPlayer ? "Player" : "Opponent";
        var made = plate.Add(new DuelSide
        {
            Flag = FlagFrame.Make(plate, side * (Width / 2 - FlagPlace), FlagRow, FlagWidth),
            Lives = LifeRow.Make(plate, side * (Width / 2 - LivesPlace), LivesRow, losesLastFirst: isPlayer),
            Score = MakeScore(plate, isPlayer),
            Bar = MakeBar(plate, isPlayer),
            _side = side,
        });
        // Subscribed while the plate is built, so that it is in place before a flag is looked up.
        made.Flag.Missed += made.CloseUp;
        return made;
    }

    /// <summary>In a wide window both share the column beside the board, and their parts are smaller.</summary>
    public DuelSide InColumn()
    {
        Node.Rect.Wide((rect, frame) => rect.Below(WideLevel.ColumnX(frame) + _side * (PlateWidth + PlateGap) / 2, WideRow, PlateWidth, Height));
        Flag.Wide((rect, _) => PlaceWide(rect, 82, 74, 0.7f));
        Lives.Wide((rect, _) => PlaceWide(rect, 252, LivesRow, 0.93f));
        Score.Wide((rect, _) => PlaceWide(rect, 260, ScoreRow, 1));
        Bar.Wide((rect, _) => rect.Top(0, BarRow, PlateWidth - 2 * WideMargin, BarHeight));
        return this;
    }

    public void ShowScore(int score, int total, bool withAnimation = true)
    {
        Score.Text = $"{score}/{total}";
        // A total of zero gives an empty bar instead of a division by zero.
        var share = total > 0 ? (float)score / total : 0;
        // An unchanged score leaves the bar alone, so repeated calls don't restart the tween.
        if (!withAnimation || _shown < 0)
            Bar.Value = share;
        else if (score != _shown)
            Beat(share, isUp: score > _shown);
        _shown = score;
    }

    /// <summary>
    /// Two plates and the gap between them fill the column.
    /// </summary>
    private static float PlateWidth => (WideLevel.Column - PlateGap) / 2;

    /// <param name="place">From the outer edge, in a plate of the usual width; in a narrower one all is smaller.</param>
    private void PlaceWide(Rect2D rect, float place, float y, float scale)
    {
        // For a plate 276 wide this is 276 / 368 = 0.75. The flag, given at 82, then stands (184 -
        // 82) * 0.75 = 76.5 from the middle, at a scale of 0.7 * 0.75 = 0.525.
        var narrowed = PlateWidth / WidePlate;
        // A missing flag has deactivated its node, and then x = 0 centres the rest.
        var x = Flag.Node.ActiveSelf ? WidePlate / 2 - place : 0;
        rect.Top(_side * x * narrowed, y);
        rect.Scale = scale * narrowed;
    }

    /// <summary>Without a flag the rest stands in the middle.</summary>
    private void CloseUp()
    {
        Lives.Node.Rect.Top(0, LivesRow);
        Score.Node.Rect.Top(0, ScoreRow);
        // The score was aligned to one side, so moving its box alone would leave the digits off
        // centre.
        Score.Align = HorizontalAlign.Centre;
    }

    private void Beat(float share, bool isUp)
    {
        // The tween starts from the bar's present value, so a score that comes during a running
        // one goes on from there.
        Tween.To(this, () => Bar.Value, value => Bar.Value = value, share, BarSeconds, Theme.Style.Motion.Ease.Out);
        // Out to 1.15 and back in two halves of 0.1 seconds. A falling score moves the bar without
        // this pulse.
        if (isUp)
            Tween.Scale(Score.Node.Rect, 1.15f, BeatSeconds / 2).Loop(2, yoyo: true);
    }

    private static VelkoText MakeScore(Node plate, bool isPlayer)
    {
        var lettering = Lettering.Count(50);
        return (isPlayer
            ? Texts.FromLeft(plate, "", lettering, ScorePlace, ScoreRow, 200)
            : Texts.FromRight(plate, "", lettering, ScorePlace, ScoreRow, 200)).Raw();
    }

    /// <summary>Both grow towards the middle between them.</summary>
    private static Slider MakeBar(Node plate, bool isPlayer)
    {
        var colour = Theme.Style.Colour;
        var fill = isPlayer ? Theme.Style.Progress.Piece : new Tone(colour.CoralLight, colour.Coral);
        var bar = Bars.Make(plate, fill, 0, BarRow, BarWidth, BarHeight);
        bar.Node.Get<PartView>()!.Part = new FlatPart(colour.PlumDeep);
        // Mirrored, the opponent's bar fills from the right towards the middle.
        if (!isPlayer)
            bar.Node.Rect.LocalScale = new(-1, 1, 1);
        return bar;
    }
}
