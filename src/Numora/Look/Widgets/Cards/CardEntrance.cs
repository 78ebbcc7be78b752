using Engine.Motion;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>A card springs to its size while its popup fades in.</summary>
internal sealed class CardEntrance : Component
{
    private const float FirstScale = 0.92f;

    public static void Spring(Rect2D card)
    {
        var motion = Theme.Style.Motion;
        card.Scale = FirstScale;
        Tween.Scale(card, 1, motion.PopupIn, motion.Ease.Spring);
    }

    protected override void OnEnabled() => Spring(Node.Rect);
}
