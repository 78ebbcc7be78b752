/*
 * Runs the intro of a chapter up to the start of the next level. Initialize shows both landscapes,
 * sets the words, makes them transparent and starts Play, which opens the circle, fades the texts
 * in one after the other and then waits. A tap shortens the fades and waits while the texts are
 * still coming, and goes on once they stand. The tap and the end of the wait both lead to
 * PerformNextAction, where _hasLeft lets only the first one open the level. Closing the screen
 * cancels the token that the waits share.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Look.Widgets;
using Numora.Play.Series;
using Numora.Screens;
using Numora.Screens.Scenes;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.LevelComplete;

/// <summary>The next landscape opens in a growing circle; then its name and words come, and a tap leads on.</summary>
internal sealed class ChapterIntroScreen : ZumScreen
{
    private const float BetweenTexts = 0.5f;
    private const float TextFade = 0.4f;
    private const float QuickFade = 0.15f;
    /// <summary>
    /// Seconds that the finished screen stands before it goes on without a tap.
    /// </summary>
    private const float Patience = 20;

    private static readonly string[] Welcome =
        ["Take a breath, clear your mind, and let the numbers guide you.", "Each puzzle is a step toward peaceful mastery"];

    private readonly CancellationTokenSource _life = new();
    private ChapterIntroScreenData _data = null!;
    private Skipping _skipping = null!;
    private bool _isAnimCompleted;
    private bool _hasLeft;

    public Backdrop OldBg { get; set; } = null!;

    public Backdrop NewBg { get; set; } = null!;

    public CircleReveal Circle { get; set; } = null!;

    public VelkoText ChapterText { get; set; } = null!;

    public VelkoText DescriptionText { get; set; } = null!;

    public Node TapToContinueText { get; set; } = null!;

    private static ChaptersProgressManager Chapters => DependencyProvider.Get<ChaptersProgressManager>();

    private IReadOnlyList<Node> Texts => [ChapterText.Node, DescriptionText.Node, TapToContinueText];

    public override void Initialize(ZumScreenData? data)
    {
        _data = (ChapterIntroScreenData)data!;
        _skipping = new Skipping(_life.Token);
        OldBg.Show(ChaptersProgressManager.ShownIndex, fadeSeconds: 0);
        NewBg.Show(Chapters.ChapterIndex, fadeSeconds: 0);
        ShowWords();
        // Play fetches these groups without a null check, so they have to be added here, before it
        // starts.
        foreach (var text in Texts)
            text.GetOrAdd<CanvasGroup>().Alpha = 0;
        DependencyProvider.Get<AudioController>().PlayBgMusic(AudioConstants.ChapterRevealBgMusic, loop: true, blendMusic: false);
        Track(TrackingConstants.TRACK_VIEW);
        // Not awaited, so Initialize returns while the circle is still growing; a cancellation on
        // closing is no error.
        Play().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    public override void DoBeforeClose() => _life.Cancel();

    /// <summary>The first tap brings the words at once, the next one goes on.</summary>
    public void OnTapToContinue()
    {
        if (_isAnimCompleted)
        {
            Track(GameTrackingConstants.TRACK_CONTINUE);
            PerformNextAction();
        }
        else if (!_skipping.IsSkipped)
        {
            // Circle.Open knows nothing of the skip: a tap during the growth leaves the circle its
            // full time and only hurries the texts after it.
            Track(GameTrackingConstants.TRACK_SKIP);
            _skipping.Skip();
        }
    }

    private static void Track(string step) => DialogTrack.Add(o: GameTrackingConstants.TRACK_CHAPTER_INTRO, f: step);

    /// <summary>The two lines of a chapter stand as they are written, if need be smaller. The welcome is longer.</summary>
    private void ShowWords()
    {
        var chapter = DependencyProvider.Get<ChapterController>().CurrentChapterMetaData;
        ChapterText.SetText(_data.FromFtue ? "Welcome to Numora" : chapter?.chapterName ?? "");
        // Only the welcome may break its lines by itself; its two sentences are parted by an empty
        // line.
        DescriptionText.Wrap = _data.FromFtue;
        DescriptionText.Text = _data.FromFtue
            ? string.Join("\n\n", Welcome.Select(sentence => LocalizationManager.Localize(sentence)))
            : LocalizationManager.Localize(chapter?.chapterDescription ?? "");
    }

    private async Task Play()
    {
        await Circle.Open();
        NewBg.Prepare(Chapters.ChapterIndex, soft: true);
        _skipping.RequireLife();
        foreach (var text in Texts)
        {
            // Closing the screen between two texts ends the method before the next one starts to
            // fade.
            if (_life.IsCancellationRequested)
                return;
            _ = Tween.Alpha(text.Get<CanvasGroup>()!, 1, _skipping.IsSkipped ? QuickFade : TextFade);
            // Without a skip the texts start 0, 0.5 and 1 second after the circle is open. Nothing
            // is waited for after the last, so a tap already goes on while that line is fading in.
            await _skipping.Wait(text == TapToContinueText ? 0 : BetweenTexts);
        }

        _isAnimCompleted = true;
        // Marked before the long wait, so a screen that is closed during it still counts as
        // introduced.
        Chapters.MarkIntroduced();
        Track(TrackingConstants.TRACK_COMPLETE);
        await Engine.Timing.Delay.Seconds(Patience, _life.Token);
        Track(TrackingConstants.TRACK_COMPLETE);
        PerformNextAction();
    }

    private void PerformNextAction()
    {
        // A tap does not cancel the wait in Play, so its end can still come here after the tap has
        // opened the level.
        if (_hasLeft)
            return;

        _hasLeft = true;
        Chapters.MarkIntroduced();
        var player = DependencyProvider.Get<PlayerProgressManager>();
        // After the first steps no mode has to be remembered: it is Relax. The level index below
        // is asked for the same mode.
        var mode = _data.FromFtue ? LevelMode.Relax : player.LastOpenedLevelMode;
        ScreenManager.OpenScreen<ModeGameplayScreen>(new ModeGameplayScreenData(player.GetCurrentLevelIndex(mode), mode, isRestart: false)
        {
            HostScreen = ScreenManager.GetCurrentScreen(),
        });
        DependencyProvider.Get<AudioController>().PlayMainBgMusic(blendMusic: true);
    }
}
