using Engine.Motion;
using Engine.Scene;
using Engine.Widgets;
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

    private int _shown = -1;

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
        var plate = Surfaces.Part(parent, part, side * (Width + 24) / 2, y, Width, Height).Node;
        plate.Name = isPlayer ? "Player" : "Opponent";
        return plate.Add(new DuelSide
        {
            Flag = FlagFrame.Make(plate, side * (Width / 2 - FlagPlace), FlagRow, FlagWidth),
            Lives = LifeRow.Make(plate, side * (Width / 2 - LivesPlace), LivesRow, losesLastFirst: isPlayer),
            Score = MakeScore(plate, isPlayer),
            Bar = MakeBar(plate, isPlayer),
        });
    }

    public void ShowScore(int score, int total, bool withAnimation = true)
    {
        Score.Text = $"{score}/{total}";
        var share = total > 0 ? (float)score / total : 0;
        if (!withAnimation || _shown < 0)
            Bar.Value = share;
        else if (score != _shown)
            Beat(share, isUp: score > _shown);
        _shown = score;
    }

    private void Beat(float share, bool isUp)
    {
        Tween.To(this, () => Bar.Value, value => Bar.Value = value, share, BarSeconds, Theme.Style.Motion.Ease.Out);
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
        if (!isPlayer)
            bar.Node.Rect.LocalScale = new(-1, 1, 1);
        return bar;
    }
}
