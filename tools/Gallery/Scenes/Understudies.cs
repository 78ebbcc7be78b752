using Numora.Board;
using Numora.BonusPuzzle;
using Numora.Daily;
using Numora.Duels;
using Numora.Jigsaw;
using Numora.Race;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Profiles;
using Tolvane.Quests;
using Tolvane.Timing;

namespace Gallery.Scenes;

/// <summary>Managers that have never started, for what asks them how it stands: they have nothing to offer.</summary>
internal static class Understudies
{
    public static void Bind()
    {
        Bind(new SignalBus());
        Bind<TimeManager>(new StoppedClock());
        Bind(new PlayerProfileManager());
        Bind(new PlayerProgressManager());
        Bind(new GameCacheHandler());
        Bind(new QuestsManager());
        Bind(new LadderDailyRewardsManager());
        Bind(new CalendarProgressManager());
        Bind(new DesertRaceController());
        Bind(new QivJigsawController());
        Bind(new BonusPuzzleHandler());
        Bind(new BattleModeFeature());
        Bind(new LevelProgressManager());
    }

    private static void Bind<T>(T manager)
        where T : class, IManager
    {
        manager.HasFailed = true;
        DependencyProvider.ReplaceInstance(manager);
    }

    private sealed class StoppedClock : TimeManager
    {
        public override long SecondsSinceGameStart => 0;

        public override long GetSessionStartTime() => 0;

        public override long GetTimeSpentInGame() => 0;

        public override Task Initialize() => Task.CompletedTask;
    }
}
