/*
 * Breaks one step of the guide that follows a level and checks that the player still gets the
 * coins and can go on. Kinds yields each step type used in the guides once. For each, the test
 * plays a level, waits for its final screen and the guide, spoils the first step of that type and
 * taps through what is left. Afterwards no guide may be running and a next board must open.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Daily;
using Numora.Economy;
using Numora.Guides;
using Numora.LevelComplete;
using Numora.Unlocks;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Tests;
using Tolvane.Tracking;

namespace Numora.Tests.Guides;

public sealed class BrokenGuideTests : LevelRun
{
    private int _equations;

    public static TheoryData<Type> Kinds =>
        [.. GuideSequences.Asset.Configs.SelectMany(guide => guide.MakeActions()).Select(step => step.GetType()).Distinct()];

    private static VelkoSequenceRunner Guides => DependencyProvider.Get<VelkoSequenceRunner>();

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Whatever_step_fails_after_a_level_the_rewards_are_there_and_the_way_on_is_free(Type kind)
    {
        DependencyProvider.Get<FtueProgressManager>().SetDcUnlockFtueSeen(false);
        // On a first day four levels are one short of what the guide needs, so the level played
        // below can make it due.
        Player.SetTotalExpertGamesPlayedToday(4);
        var signals = DependencyProvider.Get<SignalBus>();
        signals.Register<LevelCompleteSignal>(signal => _equations = signal.Equations.Count);
        // The end of a chapter, which the first level would bring, has a scene of its own.
        signals.Fire(new GrantChapterProgressSignal(2));
        DependencyProvider.Get<EconomyManager>().ConcludeChapter();
        DependencyProvider.Get<ChaptersProgressManager>().MarkIntroduced();
        // Read after the chapter is concluded, so that coins paid there stay out of the sum.
        var coins = Coins;
        Open(LevelMode.Relax, 1);
        Place();
        VelkoSequencer? guide = null;
        Game.AdvanceUntil(
            () => ScreenManager.GetTopScreen() is BaseLevelCompleteScreen && (guide = Guides.GetVelkoSequencer(GameTrackingConstants.TRACK_DC_FTUE)) != null, 30);
        // First throws if this guide has no step of the kind, so it must contain each type that
        // Kinds finds in the other guides.
        var broken = guide!.ActionsList.First(step => step.GetType() == kind);
        kind.GetProperty(nameof(VelkoAction.TrackData))!.SetValue(broken, new SerializedTrackData(K: RecordedTracks.Broken));

        // Waiting for IsPlaying alone would time out if the guide were gone before it played.
        Game.AdvanceUntil(() => guide.IsPlaying || !guide.Alive(), 30);
        for (var taps = 0; taps < 3 && Guides.IsAnyVelkoSequenceRunning(); taps++)
        {
            Game.Advance(1);
            Game.FindAll("Target").ForEach(Game.Tap);
        }

        Game.Advance(1);
        Assert.False(Guides.IsAnyVelkoSequenceRunning());
        Assert.Equal(coins + _equations, Coins);
        // A tap on a target may already have led to the calendar, so the button that leads on
        // depends on the screen on top.
        if (ScreenManager.GetTopScreen() is BaseLevelCompleteScreen level)
            Game.Tap(level.NextLevelButton.Node);
        else if (ScreenManager.GetTopScreen() is DailyChallengeScreen calendar)
            Game.Tap(calendar.PlayButton.Node);
        AwaitBoard();
    }
}
