using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>A sheet slides up from below the window. Where it is a card, it springs to its size as all of them do.</summary>
internal sealed class SheetEntrance : Component
{
    protected override void OnEnabled()
    {
        if (GameHost.Require().Stage.IsWide)
        {
            CardEntrance.Spring(Node.Rect);
            return;
        }

        var motion = Theme.Style.Motion;
        var place = Node.Rect.AnchoredPosition;
        Node.Rect.AnchoredPosition = place with { Y = -Node.Rect.Height / 2 };
        Tween.AnchoredY(Node.Rect, Node.Rect.Height / 2, motion.ScreenIn, motion.Ease.Out);
    }
}
