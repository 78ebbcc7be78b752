/*
 * Offers the tutorial's skip button from the end of the inherited delay until the step ends.
 */
namespace Tolvane.Sequences.Kit;

public sealed class SkipFtue : FtueChunk
{
    protected override void Show(FtueScreen screen) => screen.ShowSkipTutorialButton();

    protected override void Hide(FtueScreen screen) => screen.HideSkipTutorialButton();
}
