using Engine.Motion;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>A card springs to its size while its popup fades in.</summary>
internal sealed class CardEntrance : Component
{
    private const float FirstScale = 0.92f;

    protected override void OnEnabled()
    {
        var motion = Theme.Style.Motion;
        Node.Rect.Scale = FirstScale;
        Tween.Scale(Node.Rect, 1, motion.PopupIn, motion.Ease.Spring);
    }
}
