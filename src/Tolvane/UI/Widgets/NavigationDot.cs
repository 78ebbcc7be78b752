/*
 * Shows one page's dot as active or inactive by colour and scale, and passes clicks on to its
 * handler with its own index. The handler calls Initialize first, then Activate or Deactivate as
 * the choice moves; a click does not change the dot directly, so the handler alone decides which
 * one is lit.
 */
using Engine.Drawing;
using Engine.Scene;
using SkiaSharp;
using Tolvane.UI.Buttons;

namespace Tolvane.UI.Widgets;

public sealed class NavigationDot : Component
{
    private NavigationDotHandler? _navigationDotHandler;
    private int _index;

    public required Graphic Image { get; init; }

    public required VelkoButton Button { get; init; }

    public SKColor ActiveColor { get; init; } = SKColors.White;

    public SKColor DisabledColor { get; init; } = SKColors.Gray;

    /// <summary>How much larger the dot of the shown page is.</summary>
    public float ActiveScale { get; init; } = 1;

    public void Initialize(int index, NavigationDotHandler handler, bool interactive)
    {
        (_index, _navigationDotHandler) = (index, handler);
        ToggleButtonInteractivity(interactive);
        // Dots are initialized again when the row is reused; without the removal each round would
        // add another call per click.
        Button.DoOnClick -= OnClick;
        Button.DoOnClick += OnClick;
        Deactivate();
    }

    public void Activate() => Show(ActiveColor, ActiveScale);

    public void Deactivate() => Show(DisabledColor, 1);

    public void ToggleButtonInteractivity(bool on) => Button.Interactable = on;

    private void Show(SKColor colour, float scale)
    {
        Image.Colour = colour;
        Node.Rect.Scale = scale;
    }

    private void OnClick() => _navigationDotHandler?.ActivateDot(_index);
}
