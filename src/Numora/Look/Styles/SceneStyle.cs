using SkiaSharp;

namespace Numora.Look.Styles;

/// <summary>How the landscape and the screen behind popups step back.</summary>
internal sealed record SceneStyle(
    float BoardBlur, SKColor Veil, float VeilOpacity, float Dim, float RewardDim, float ChipOpacity);
