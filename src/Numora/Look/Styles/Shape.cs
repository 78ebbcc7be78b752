namespace Numora.Look.Styles;

internal sealed record CanvasSize(
    float Width, float Height, float ContentWidth, float Margin);

internal sealed record Spaces(
    float Small, float Medium, float Large);

internal sealed record Radii(
    float Tag, float Row, float Card, float SmallButton, float Button, float BigButton, float Popup, float Tray, float Tab);

/// <summary>A soft shadow: how far down it falls, its blur as a standard deviation, and its strength.</summary>
internal sealed record Shadow(float Dy, float Blur, float Opacity);

internal sealed record Shadows(
    Shadow Tile, Shadow Lifted, Shadow Small, Shadow Button, Shadow Hover, Shadow Pressed, Shadow Board, Shadow Popup);
