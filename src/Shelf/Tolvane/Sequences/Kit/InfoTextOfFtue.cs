/*
 * Shows a message on the tutorial screen's info panel after the inherited delay, and fades it out
 * when the step completes or is terminated.
 */
namespace Tolvane.Sequences.Kit;

public sealed class InfoTextOfFtue : FtueChunk
{
    /// <summary>An English key.</summary>
    public required string Message { get; init; }

    public float FadeInTime { get; init; }

    public float FadeOutTime { get; init; }

    protected override void Show(FtueScreen screen) => screen.ShowInfoPanel(Message, FadeInTime);

    protected override void Hide(FtueScreen screen) => screen.HideInfoPanel(FadeOutTime);
}
