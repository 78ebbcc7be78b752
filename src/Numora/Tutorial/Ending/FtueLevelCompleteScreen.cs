using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tutorial.Ending;

/// <summary>The end of the first steps: the first chapter is full, and the journey opens.</summary>
internal sealed class FtueLevelCompleteScreen : ZumScreen
{
    /// <summary>What the first chapter asks for.</summary>
    private const int Progress = 2;

    private bool _hasLeft;

    public Backdrop Backdrop { get; set; } = null!;

    public FtueLevelCompleteAnimController Animation { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        DependencyProvider.Get<SignalBus>().Fire(new GrantChapterProgressSignal(Progress));
        DependencyProvider.Get<ChaptersProgressManager>().CheckUnlockNewChapter();
        Animation.Prepare(Progress);
    }

    public override void PostShow()
    {
        Animation.Play();
        DependencyProvider.Get<LevelLoader>().LoadLevels();
    }

    /// <summary>Only the first tap leads on; the button fades as it is.</summary>
    public void NextChapterButton()
    {
        if (_hasLeft)
            return;

        _hasLeft = true;
        Animation.IntroduceNextChapter();
        DialogTrack.AddPlain(
            GameTrackingConstants.TRACK_FTUE_COMPLETE_SCREEN, GameTrackingConstants.TRACK_FTUE_COMPLETE, GameTrackingConstants.TRACK_START_YOUR_JOURNEY);
    }
}
