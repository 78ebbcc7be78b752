using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.LevelComplete;

/// <summary>The way into the next chapter takes the place of the next level. What it looks like stays a surprise.</summary>
internal sealed partial class BaseLevelCompleteAnimController
{
    private const float CounterFade = 0.8f;
    private const float LeaveSeconds = 0.3f;
    private const float ButtonFade = 0.3f;

    /// <summary>Bursts out of the full ring.</summary>
    public required ParticleEmitter ChapProgEndParticle { get; init; }

    /// <summary>The breath of the ring while it waits.</summary>
    public required FeedbackPlayer RingSwell { get; init; }

    /// <summary>Leads to the next chapter's first picture.</summary>
    public void IntroduceNextChapter() => OpenChapterIntro().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);

    private static CanvasGroup GroupOf(Node node) => node.GetOrAdd<CanvasGroup>();

    /// <summary>Behind the box, where nobody sees how it changes.</summary>
    private void ShowNextChapter()
    {
        ShowProgress();
        TapToSkip.SetActive(false);
        _levelCompleteScreen.GratificationText.SetText("Excellent!");
        _levelCompleteScreen.ShowWayOn();
    }

    private void RevealNextChapter()
    {
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.LightImpact);
        Audio.PlaySound(AudioConstants.ChapterRevealAudioClipName);
        ChapProgEndParticle.Play();
        RingSwell.Play();
        if (_levelCompleteScreen.TopHud.CurrencyElement is { } counter)
        {
            GroupOf(counter.Node).Interactable = false;
            _ = Tween.Alpha(GroupOf(counter.Node), 0, CounterFade, Ease.InCubic);
        }

        Track(GameTrackingConstants.TRACK_CHAPTER_REVEAL_ANIM, TrackingConstants.TRACK_COMPLETE);
    }

    private async Task OpenChapterIntro()
    {
        _ = Tween.Alpha(GroupOf(_levelCompleteScreen.NextChapterButton.Node), 0, ButtonFade);
        _ = Tween.Alpha(GroupOf(_levelCompleteScreen.GratificationText.Node), 0, ButtonFade);
        await Delay.Seconds(LeaveSeconds, _life.Token);
        ScreenManager.OpenScreen<ChapterIntroScreen>(new ChapterIntroScreenData());
    }
}
