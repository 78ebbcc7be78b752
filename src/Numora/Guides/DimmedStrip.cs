using Engine.Drawing;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Guides;

/// <summary>The strip at the edge lies in front of all screens: it goes dark, and keeps still, as long as a light is on.</summary>
internal sealed class DimmedStrip : Component
{
    private const float Darkness = 0.72f;

    private CanvasGroup? _strip;

    public required CanvasGroup Light { get; init; }

    protected override void OnCreated()
    {
        if (DependencyProvider.TryGetInstance<ScreenManager>()?.BannerStrip is { } strip)
            _strip = strip.Add<CanvasGroup>(group => group.Interactable = group.ShowsDisabled = false);
    }

    protected override void OnLateUpdate()
    {
        if (_strip != null)
            _strip.Alpha = 1 - Darkness * Light.Alpha;
    }

    protected override void OnDestroyed()
    {
        if (_strip.Alive())
            _strip.Destroy();
    }
}
