/*
 * Turns a covered picture face up by narrowing its frame to nothing and widening it again, with
 * the cover exchanged for the tick in between.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;

namespace Numora.Jigsaw.Popups;

/// <summary>The frame of one picture, covered until it turns over.</summary>
internal sealed class LookBackPicture : Component
{
    private const float HalfTurn = 0.12f;

    public required Image Image { get; init; }

    public required Node Cover { get; init; }

    public required Node Tick { get; init; }

    public void Reveal(Sprite picture)
    {
        // Set while the cover still hides it.
        Image.Sprite = picture;
        var ease = Theme.Style.Motion.Ease;
        // Only the width shrinks. At width 0 nothing of the frame is visible, so the exchange goes
        // unseen.
        Tween.Scale(Node.Rect, new Vector3(0, 1, 1), HalfTurn, ease.Fall).OnComplete(() =>
        {
            Cover.SetActive(false);
            Tick.SetActive(true);
            Tween.Scale(Node.Rect, 1, HalfTurn, ease.Out);
        });
    }
}
