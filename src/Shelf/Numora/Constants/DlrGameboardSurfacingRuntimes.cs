namespace Numora.Constants;

/// <summary>Settings under <see cref="GameConstants.DlrGameboardSurfacingRuntimeKey"/>.</summary>
internal sealed class DlrGameboardSurfacingRuntimes
{
    /// <summary>Daily rewards come up on the board only after this level.</summary>
    public int LevelNumberGreaterThan { get; set; } = 9;
}
