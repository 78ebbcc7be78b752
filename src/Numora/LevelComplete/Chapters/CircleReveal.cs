using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;

namespace Numora.LevelComplete;

/// <summary>A circle that grows until what lies in it fills the window.</summary>
internal sealed class CircleReveal : Component
{
    private const float Seconds = 1.2f;
    private const float FirstRadius = 60;

    private bool _isOpen;

    /// <summary>Stands in the circle's middle.</summary>
    public required RectMask Mask { get; init; }

    /// <summary>As large as the screen, whatever the circle shows of it.</summary>
    public required Node Picture { get; init; }

    /// <summary>Of the circle's middle over that of the screen.</summary>
    public float Rise
    {
        get;
        set
        {
            field = value;
            if (!_isOpen)
                Place();
        }
    }

    public required CircleEdge Edge { get; init; }

    public async Task Open()
    {
        await Tween.Run(this, Seconds, share => Show(float.Lerp(FirstRadius, FindReach(), share)), Theme.Style.Motion.Ease.InOut);
        if (!this.Alive())
            return;

        _isOpen = true;
        Edge.Node.SetActive(false);
        Mask.Enabled = false;
        Mask.Node.Rect.Fill();
        Picture.Rect.Fill();
    }

    protected override void OnEnabled() => Show(FirstRadius);

    private void Place()
    {
        Mask.Node.Rect.AnchoredPosition = Edge.Node.Rect.AnchoredPosition = new Vector2(0, Rise);
        Picture.Rect.AnchoredPosition = new Vector2(0, -Rise);
    }

    /// <summary>To the window's farthest corner, whatever size it has by now.</summary>
    private float FindReach()
    {
        var stage = GameHost.Require().Stage;
        return new Vector2(stage.Size.X / 2 + stage.Sides, stage.Size.Y / 2 + MathF.Abs(Rise)).Length();
    }

    private void Show(float radius)
    {
        Mask.Radius = radius;
        Mask.Node.Rect.SizeDelta = new Vector2(2 * radius);
        Picture.Rect.SizeDelta = GameHost.Require().Stage.Size;
        Edge.Radius = radius;
    }
}
