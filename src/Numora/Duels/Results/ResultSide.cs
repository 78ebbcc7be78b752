/*
 * Shows one duellist after a duel as a card with flag, name, solved tiles and lives. Make builds
 * each card as a loser's, with a hidden crown; Show fills it in and, for the winner, raises and
 * gilds it. SlideIn and DropCrown then animate from an offset back to the place they find, so they
 * have to come after Show. If the flag turns out to be missing, the card closes the gap by itself.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Duels.Results;

/// <summary>One of the two after a duel. The winner's card stands higher, in a golden frame.</summary>
internal sealed class ResultSide : Component
{
    private const float Width = 496;
    private const float Height = 700;
    /// <summary>
    /// Half the distance between the two cards: 2 * 268 - 496 leaves a gap of 40.
    /// </summary>
    private const float Beside = 268;
    private const float WinnerTop = 740;
    private const float LoserTop = 800;
    private const float Margin = 62;
    private const float CrownSize = 236;
    private const float CrownFall = 160;

    /// <summary>What the flag takes of the card.</summary>
    private const float FlagRoom = 270;

    private const float WideBeside = 640;
    /// <summary>
    /// Half of Width, so that WideX keeps the card's outer edge inside the frame. In a frame of
    /// 1600 the card stands at min(640, 800 - 248) = 552; from 1776 on it stays at 640.
    /// </summary>
    private const float WideInner = 248;
    private const float WideWinnerTop = 290;
    private const float WideLoserTop = 330;

    /// <summary>
    /// Read by the wide placement in Make, which is set up before the winner is known.
    /// </summary>
    private bool _hasWon;

    public required PartView Card { get; init; }

    public required FlagFrame Flag { get; init; }

    public required VelkoText Name { get; init; }

    public required VelkoText Solved { get; init; }

    public required VelkoText Lives { get; init; }

    public required CanvasGroup Crown { get; init; }

    /// <summary>From the middle of a wide window to that of a card.</summary>
    public static float WideX(float frame) => Math.Min(WideBeside, frame / 2 - WideInner);

    /// <param name="side">-1 for the left.</param>
    public static ResultSide Make(Node content, int side)
    {
        var card = Surfaces.Part(content, Parts.Card(), side * Beside, LoserTop + Height / 2, Width, Height);
        var node = card.Node;
        node.Name = side < 0 ? "Player" : "Opponent";
        var flag = FlagFrame.Make(node, 0, 196, 372);
        var facts = Node.Filling("Facts", node);
        var name = Texts.Centred(facts, "", Lettering.Label(54), 0, 390, Width - 60).Raw();
        Surfaces.Part(facts, new FlatPart(Theme.Style.Colour.Biscuit), 0, 440, Width - 2 * Margin, 4);
        // The lives end 66 further in than the solved count, which leaves room for the heart
        // between the number and the margin.
        var (solved, lives) = (Row(facts, "Solved:", 508, 0), Row(facts, "Lives:", 608, 66));
        Surfaces.Art(facts, "heart", Width / 2 - Margin - 26, 608, 58);
        var crown = Surfaces.Art(node, "crown", -10, -48, CrownSize).Node;
        crown.Rect.RotationZ = 8;
        // Without a flag the card loses 270 of its height. The facts reach up by the same 270, and
        // since their rows are measured from their top, the name moves from 390 to 120 below the
        // card's edge.
        flag.Missed += () =>
        {
            node.Rect.SizeDelta = new(Width, Height - FlagRoom);
            facts.Rect.Fill(top: -FlagRoom);
        };
        var made = node.Add(new ResultSide { Card = card, Flag = flag, Name = name, Solved = solved, Lives = lives, Crown = crown.Add<CanvasGroup>(group => group.Alpha = 0) });
        // The lambda looks at _hasWon when it runs, so a wide layout after Show uses the winner's
        // row.
        return made.Wide((rect, frame) => rect.Below(
            side * WideX(frame), (made._hasWon ? WideWinnerTop : WideLoserTop) + Height / 2, Width, Height));
    }

    public void Show(string name, int solved, int total, int lives, bool hasWon)
    {
        Name.Text = name;
        Solved.Text = $"{solved}/{total}";
        Lives.Text = $"{lives}";
        // A loser's card already has the right look and place from Make.
        if (!hasWon)
            return;

        var honey = Theme.Style.Colour.Honey;
        Card.Part = Parts.Card() with { Light = null, Border = new Border(honey, 12), Glow = new Glow(honey, 26, 0.6f) };
        _hasWon = true;
        // This sets the full Height again, so Show has to come before a missing flag shortens the
        // card.
        Node.Rect.Top(Node.Rect.AnchoredPosition.X, WinnerTop + Height / 2, Width, Height);
    }

    /// <param name="from">Beside its place.</param>
    public void SlideIn(float from, float seconds)
    {
        // The present position is the goal. A negative offset brings the card in from the left, a
        // positive one from the right.
        var place = Node.Rect.AnchoredPosition;
        Node.Rect.AnchoredPosition = place with { X = place.X + from };
        Tween.AnchoredX(Node.Rect, place.X, seconds, Theme.Style.Motion.Ease.Out);
    }

    public void DropCrown(float seconds)
    {
        var rect = Crown.Node.Rect;
        var place = rect.AnchoredPosition.Y;
        // The crown starts 160 above its place and is fully visible after half the time, while the
        // spring still carries it down.
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = place + CrownFall };
        Tween.Alpha(Crown, 1, seconds / 2);
        Tween.AnchoredY(rect, place, seconds, Theme.Style.Motion.Ease.Spring);
    }

    private static VelkoText Row(Node card, string name, float y, float beside)
    {
        Texts.FromLeft(card, name, Lettering.Text(46, Theme.Style.Colour.InkSoft), Margin, y, 200);
        return Texts.FromRight(card, "", Lettering.Count(54, Theme.Style.Colour.Ink), Margin + beside, y, 170).Raw();
    }
}
