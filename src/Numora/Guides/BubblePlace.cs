using System.Numerics;
using Engine.Hosting;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Guides;

/// <summary>Keeps a speech bubble above the target, or below one near the upper edge, with its arrow towards it.</summary>
internal sealed class BubblePlace : Component
{
    /// <summary>The arrow keeps clear of the round corners.</summary>
    private const float Corner = 110;

    private const float ArrowOut = 14;

    private const float Margin = 60;

    /// <summary>Higher targets have no room above them, as a share of the window.</summary>
    private const float High = 0.65f;

    public required PartView Arrow { get; init; }

    public GuideTarget? Target { get; set; }

    /// <summary>From the middle of the target to that of the bubble.</summary>
    public float Distance { get; set; }

    protected override void OnLateUpdate() => Place();

    public void Place()
    {
        if (Target is not { Node: var node } || !node.Alive())
            return;

        var stage = GameHost.Require().Stage;
        var (canvas, target, size) = (stage.Size, Target.Centre, Node.Rect.Size);
        var isBelow = target.Y > High * canvas.Y;
        var room = size.X / 2 - Corner;
        // In a wide window the middle may be far away.
        var lean = stage.IsWide ? 0 : room;
        var x = Math.Clamp(canvas.X / 2, target.X - lean, target.X + lean);
        var edge = size.X / 2 + Margin;
        x = Math.Clamp(Math.Clamp(x, edge, canvas.X - edge), target.X - room, target.X + room);
        Node.Rect.Position = new Vector3(x, target.Y + (isBelow ? -Distance : Distance), 0);
        Arrow.Part = new BubbleArrow(isBelow ? Parts.CardAt(0) : Theme.Style.Colour.BiscuitDeep);
        Arrow.Node.Rect.AnchoredPosition = new Vector2(target.X - x, (isBelow ? 1 : -1) * (size.Y / 2 + ArrowOut));
        Arrow.Node.Rect.RotationZ = isBelow ? 0 : 180;
    }
}
