/*
 * Builds a row of hearts for a duel and shows how many lives are left. Make puts a hollow beneath
 * each heart at the same place, so hiding a heart uncovers its hollow. Show then sets the hearts'
 * alpha, or hands those newly lost to Lose, which animates them away.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Duels.Widgets;

/// <summary>Three hearts. A lost one swells, falls and leaves a hollow.</summary>
internal sealed class LifeRow : Component
{
    private const float Size = 62;
    private const float Step = 66;
    private const float LossSeconds = 0.4f;
    private const float Swollen = 1.3f;
    private const float Fall = 30;

    private readonly List<CanvasGroup> _hearts = [];
    private bool _losesLastFirst;

    /// <param name="losesLastFirst">Both rows of a duel empty towards the middle between them.</param>
    public static LifeRow Make(Node parent, float x, float y, bool losesLastFirst)
    {
        var node = new Node("Lives", parent);
        node.Rect.Top(x, y, 2 * Step + Size, Size);
        var row = new LifeRow { _losesLastFirst = losesLastFirst };
        for (var i = 0; i < BattleModeConstants.Lives; i++)
        {
            // Offsets count from the middle of the row: -66, 0 and 66 for three lives.
            var place = (i - 1) * Step;
            Surfaces.Art(node, "heart-lost", place, Size / 2, Size);
            row._hearts.Add(Surfaces.Art(node, "heart", place, Size / 2, Size).Node.Add<CanvasGroup>());
        }

        return node.Add(row);
    }

    public void Show(int lives, bool withAnimation = false)
    {
        for (var i = 0; i < _hearts.Count; i++)
        {
            // With 2 lives of 3, hearts 0 and 1 stay if the last goes first, otherwise 1 and 2.
            var isLeft = _losesLastFirst ? i < lives : i >= _hearts.Count - lives;
            if (isLeft || !withAnimation)
                _hearts[i].Alpha = isLeft ? 1 : 0;
            else if (_hearts[i].Alpha == 1)
                Lose(_hearts[i]);
        }
    }

    private static void Lose(CanvasGroup heart)
    {
        var rect = heart.Node.Rect;
        // Just below 1, so that Show, called again during the fall, does not start it twice.
        heart.Alpha = 0.99f;
        Tween.Scale(rect, Swollen, LossSeconds / 2);
        Tween.AnchoredY(rect, rect.AnchoredPosition.Y - Fall, LossSeconds / 2, Ease.InQuad, LossSeconds / 2);
        Tween.Alpha(heart, 0, LossSeconds / 2, delay: LossSeconds / 2);
    }
}
