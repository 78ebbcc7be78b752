/*
 * Checks when guides are due, when they can be shown and when they count as seen.
 * FtueProgressManager answers from stored flags and progress, while VelkoSequenceRunner hands out
 * a sequencer only if its target is on the screen. Tests that play a guide open the final screen
 * of a level, let it settle, finish Initialization and only then call PlaySequence. Flags are set
 * by hand before each question, because asking or playing can change them.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Daily;
using Numora.Duels;
using Numora.Guides;
using Numora.Jigsaw;
using Numora.LevelComplete;
using Numora.Unlocks;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;

namespace Numora.Tests.Guides;

public sealed class GuideTests : RunningGame
{
    /// <summary>
    /// Looked up on each use, so a test that calls Restart does not hold on to an earlier instance.
    /// </summary>
    private static FtueProgressManager Progress => Get<FtueProgressManager>();

    private static PlayerProgressManager Player => Get<PlayerProgressManager>();

    /// <summary>
    /// The first day asks for five levels and the next for only two, hence the pairs 4 and 5, 1 and
    /// 2.
    /// </summary>
    [Theory]
    [InlineData(0, 4, false)]
    [InlineData(0, 5, true)]
    [InlineData(1, 1, false)]
    [InlineData(1, 2, true)]
    public void The_daily_challenge_is_explained_after_some_levels_of_one_day(int day, int levels, bool isDue)
    {
        if (day > 0)
            Restart(() => Game.SkipTo(Game.Time.Now.AddDays(day)));
        Progress.SetDcUnlockFtueSeen(false);
        Player.SetTotalExpertGamesPlayedToday(levels);
        Assert.Equal(isDue, Progress.CanShowDcFtue());

        Get<CalendarProgressManager>().AddToDictionary("1March2026", DailyChallengePlayState.Completed);
        Assert.False(Progress.CanShowDcFtue());
        // A day already completed makes the guide needless, and asking for it then marks it as
        // seen. That happens only where enough levels were played: with 4 on the first day the
        // question ends earlier and the flag stays false.
        Assert.Equal(isDue, Progress.IsDcUnlockFtueSeen);
    }

    [Fact]
    public void Duels_are_explained_once_they_are_open_and_only_to_those_who_have_not_found_them()
    {
        Progress.SetDuelsUnlockFtueSeen(false);
        Assert.False(Progress.CanShowDuelsFtue());
        Player.SetLevelIndex(Get<BattleModeFeature>().GetBattleModeUnlockLevel(), LevelMode.Relax);
        Assert.True(Progress.CanShowDuelsFtue());
        // One duel played is enough to count as having found them. The next question answers false
        // and, as a side effect, sets the seen flag.
        Get<BattleModeFeature>().AddToSeasonalData(2026, 3, new BattleModeSeasonData { TotalGamesPlayed = 1 });
        Assert.False(Progress.CanShowDuelsFtue());
        Assert.True(Progress.IsDuelsUnlockFtueSeen);
    }

    [Fact]
    public void The_jigsaw_is_explained_once_an_event_as_soon_as_there_are_25_pieces()
    {
        Restart(() => Game.SkipTo(new DateTimeOffset(2026, 3, 18, 10, 0, 0, TimeSpan.Zero)));
        var jigsaw = Get<QivJigsawController>();
        Progress.SetJigsawFtueLastSeenEventIndex(0);
        jigsaw.IncrementJigsawPiecesCollected(24);
        Assert.False(Progress.CanShowJigsawFtue());
        jigsaw.IncrementJigsawPiecesCollected(1);
        Assert.True(Progress.CanShowJigsawFtue());
        // Seen is kept as the index of an event, not as a yes or no, so an event with another
        // index can bring the guide back.
        Progress.SetJigsawFtueLastSeenEventIndex(jigsaw.CurrentEventIndex);
        Assert.False(Progress.CanShowJigsawFtue());
    }

    [Fact]
    public void A_guide_needs_something_to_point_at()
    {
        var guides = Get<VelkoSequenceRunner>();
        // No final screen of a level is open yet, so no guide finds its target.
        Assert.All(GuideSequences.Asset.Configs, guide => Assert.Null(guides.GetVelkoSequencer(guide.SequencerName)));
        ScreenManager.OpenScreen<RelaxLevelCompleteScreen>();
        Settle();
        Assert.Null(guides.GetVelkoSequencer(GameTrackingConstants.TRACK_DUELS_FTUE));
        Assert.NotNull(guides.GetVelkoSequencer(GameTrackingConstants.TRACK_DC_FTUE));
    }

    [Fact]
    public void A_guide_goes_when_its_target_does()
    {
        ScreenManager.OpenScreen<RelaxLevelCompleteScreen>();
        Settle();
        var guide = Get<VelkoSequenceRunner>().GetVelkoSequencer(GameTrackingConstants.TRACK_DC_FTUE)!;
        Game.Finish(guide.Initialization());
        // The task is kept and not awaited, so that the button can be hidden while the guide still
        // plays.
        var playing = guide.PlaySequence();
        Settle();
        var button = GuideTargets.Find(FtueType.Dc)!.Node;
        Assert.False(Game.IsReachable(button));

        button.SetActive(false);
        Game.Advance(0.2);
        // Hiding the target must end the sequence by itself. Once the button is back it can be
        // reached again, which shows that nothing of the guide still lies over it.
        Assert.True(playing.IsCompleted);
        button.SetActive(true);
        Game.Advance(0.2);
        Assert.True(Game.IsReachable(button));
    }

    [Fact]
    public void Seen_is_what_stood_there_to_be_read()
    {
        Progress.SetDcUnlockFtueSeen(false);
        ScreenManager.OpenScreen<RelaxLevelCompleteScreen>();
        Settle();
        var guide = Get<VelkoSequenceRunner>().GetVelkoSequencer(GameTrackingConstants.TRACK_DC_FTUE)!;
        Game.Finish(guide.Initialization());
        guide.PlaySequence();
        // Half a second is too short to have read anything; after two seconds in all the guide
        // counts as seen.
        Game.Advance(0.5);
        Assert.False(Progress.IsDcUnlockFtueSeen);
        Game.Advance(1.5);
        Assert.True(Progress.IsDcUnlockFtueSeen);
    }

    [Fact]
    public void Every_word_fits_into_its_bubble()
    {
        var words = GuideSequences.Asset.Configs.SelectMany(guide => guide.MakeActions()).OfType<QuorrelToggleToaster>().Select(step => step.ToasterText);
        foreach (var text in words.Where(text => text.Length > 0))
            foreach (var language in ScreenCheck.Languages)
            {
                // Set before the bubble is made and given its text, so that the text is measured
                // in this language.
                LocalizationManager.Language = language;
                var bubble = GuideElements.Bubble.Create(Scene).Node;
                // No guide is playing that would show the bubble, so it is made visible by hand.
                bubble.Get<Engine.Drawing.CanvasGroup>()!.Alpha = 1;
                bubble.GetInChildren<VelkoText>()!.SetText(text);
                Assert.Empty(ScreenCheck.FindFaults(Game, bubble).Select(fault => $"{language}: {fault}"));
                // Without this the bubbles of earlier languages would pile up in the scene.
                bubble.Destroy();
            }
    }
}
