/*
 * Runs the end of the tutorial level as a chain of steps. Prepare sets the ring to empty and hides
 * text and button, and has to come before Play. Play fills the ring; when the slider is done,
 * OnChapterProgressAdded changes the backdrop and starts the burst, and Reveal brings in button
 * and text after a pause. IntroduceNextChapter then fades those out and opens the chapter intro.
 */
using System.Collections;
using System.Globalization;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Chapters;
using Numora.Constants;
using Numora.LevelComplete;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Tutorial.Ending;

/// <summary>The ring fills and bursts, then come the words and the way on.</summary>
internal sealed class FtueLevelCompleteAnimController : Component
{
    private const float WayOnAfter = 1.5f;
    private const float Fade = 0.4f;
    private const float Rise = 30;
    private const float LeaveSeconds = 0.4f;

    private int _target;

    public required Backdrop Backdrop { get; init; }

    public required Ring Ring { get; init; }

    public required CanvasGroup RingGroup { get; init; }

    public required DropBurst Burst { get; init; }

    public required CanvasGroup Text { get; init; }

    public required CanvasGroup Button { get; init; }

    /// <param name="target">What the full ring stands for.</param>
    public void Prepare(int target)
    {
        // Kept for Count, which needs it at each step of the animation, so it is set before the
        // first call below.
        _target = target;
        Ring.Slider.SetValue(0);
        Count(0);
        Text.Node.SetActive(false);
        Button.Node.SetActive(false);
    }

    public void Play()
    {
        Track(GameTrackingConstants.TRACK_FTUE_COMPLETE_ANIM, TrackingConstants.TRACK_VIEW);
        PlaySound(AudioConstants.WaterAddAudioClipName);
        // One duration serves both the slider and the count, so that the number reaches the target
        // as the ring closes.
        var seconds = Theme.Style.Motion.RingFill;
        Ring.Slider.SetDuration(seconds);
        // Done before the ring moves, so that the painting does not fall into the moment of the
        // burst.
        Burst.PaintAhead();
        Ring.Slider.AnimateToValue(1, OnChapterProgressAdded);
        Tween.Run(this, seconds, Count, Ease.Linear);
    }

    public void IntroduceNextChapter()
    {
        Tween.Alpha(Button, 0, Fade);
        Tween.Alpha(Text, 0, Fade);
        StartRoutine(OpenIntro());
    }

    private static void Track(string o, string f) => DialogTrack.Add(o: o, f: f);

    private static void PlaySound(string name) => DependencyProvider.Get<AudioController>().PlaySound(name);

    /// <summary>
    /// Share runs from 0 to 1. With a target of 10, a share of 0.34 shows 3/10. MathF.Round takes
    /// halves to the even number, so 0.25 shows 2/10.
    /// </summary>
    private void Count(float share) =>
        Ring.Count.Text = string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(share * _target)}/{_target}");

    private void OnChapterProgressAdded()
    {
        Track(GameTrackingConstants.TRACK_FTUE_COMPLETE_ANIM, TrackingConstants.TRACK_COMPLETE);
        Backdrop.Prepare(DependencyProvider.Get<ChaptersProgressManager>().ChapterIndex);
        // The ring goes in 0.2 seconds, half the usual fade, while the burst already plays over
        // its place.
        Tween.Alpha(RingGroup, 0, Fade / 2);
        Burst.Play();
        PlaySound(AudioConstants.ChapterRevealAudioClipName);
        StartRoutine(Reveal());
    }

    private IEnumerator Reveal()
    {
        Track(GameTrackingConstants.TRACK_CHAPTER_REVEAL_ANIM, TrackingConstants.TRACK_VIEW);
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.LightImpact);
        // Counted from the start of the burst, whose pieces are at rest by then.
        yield return Wait.Seconds(WayOnAfter);
        Appear(Button);
        Appear(Text);
        Track(GameTrackingConstants.TRACK_CHAPTER_REVEAL_ANIM, TrackingConstants.TRACK_COMPLETE);
    }

    private static void Appear(CanvasGroup part)
    {
        var rect = part.Node.Rect;
        part.Node.SetActive(true);
        part.Alpha = 0;
        Tween.Alpha(part, 1, Fade);
        // The resting place is read before the part is lowered by 30, as the tween has to lead
        // back to it. A call during the tween would take a lowered place for the resting one.
        var place = rect.AnchoredPosition.Y;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = place - Rise };
        Tween.AnchoredY(rect, place, Fade, Theme.Style.Motion.Ease.Out);
    }

    private IEnumerator OpenIntro()
    {
        // As long as Fade, so text and button have gone when the intro opens. A longer Fade needs
        // a longer wait here.
        yield return Wait.Seconds(LeaveSeconds);
        ScreenManager.OpenScreen<ChapterIntroScreen>(new ChapterIntroScreenData { FromFtue = true });
    }
}
