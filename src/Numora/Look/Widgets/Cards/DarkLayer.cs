using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Tolvane.Screens;
using Tolvane.Screens.Host;

namespace Numora.Look.Widgets;

/// <summary>
/// Darkens what lies behind it. What is drawn over all screens has no part in that, and asks here how dark it is below.
/// </summary>
internal sealed class DarkLayer : Component
{
    private static readonly ConditionalWeakTable<GameHost, List<DarkLayer>> Layers = [];

    public required Image Image { get; init; }

    /// <summary>Of all layers on one another, from 0 to 1. A landscape hides those below it.</summary>
    public static float Darkness
    {
        get
        {
            var top = ScreenManager.GetTopScreenOrPopup();
            var cover = top?.BgToReParent?.GetInChildren<Backdrop>() != null ? top.Container?.Node : null;
            return 1 - Shown.Where(layer => cover == null || layer.Node.IsChildOf(cover))
                .Aggregate(1f, (light, layer) => light * (1 - layer.GetOpacity()));
        }
    }

    private static List<DarkLayer> Shown => Layers.GetOrCreateValue(GameHost.Require());

    protected override void OnEnabled() => Shown.Add(this);

    protected override void OnDisabled()
    {
        if (GameHost.Current != null)
            Shown.Remove(this);
    }

    /// <summary>None where the layer covers everything by itself.</summary>
    private float GetOpacity()
    {
        var opacity = Image.Alpha;
        for (var node = Node; node != null && opacity > 0; node = node.Parent)
        {
            if (node.Get<ZumScreenContainer>() is { CoversBanner: true })
                return 0;
            if (node.Get<CanvasGroup>() is { Enabled: true } group)
                opacity *= group.Alpha;
        }

        return opacity;
    }
}
