namespace Tolvane.Sequences.Kit;

/// <summary>Shows or hides the background; afterwards it is the other way round.</summary>
public sealed class ToggleScreenBg : FtueChunk
{
    public bool ShowBg { get; init; }

    protected override void Show(FtueScreen screen) => screen.ToggleBg(ShowBg);

    protected override void Hide(FtueScreen screen) => screen.ToggleBg(!ShowBg);
}
