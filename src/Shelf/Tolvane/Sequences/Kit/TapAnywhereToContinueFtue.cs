namespace Tolvane.Sequences.Kit;

/// <summary>A tap anywhere counts at once; the line that says so comes after the delay.</summary>
public sealed class TapAnywhereToContinueFtue : FtueChunk
{
    protected override void ActionChunkLogic() => Screen.ActivateTapAnywhereButton();

    protected override void Show(FtueScreen screen) => screen.ShowTapAnywhereText();

    protected override void Hide(FtueScreen screen)
    {
        screen.HideTapAnywhereText();
        screen.DeactivateTapAnywhereButton();
    }
}
