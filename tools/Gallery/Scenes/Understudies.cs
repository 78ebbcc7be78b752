/*
 * Fills the dependency provider with managers that are made but never initialised here, so that
 * screens can be built without a running game. Each call of Bind makes a new set and puts it in
 * place of what was there, so it has to come before any screen that asks for a manager.
 */
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.Daily;
using Numora.Duels;
using Numora.Jigsaw;
using Numora.Race;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.CrossPromotion;
using Tolvane.DailyRewards;
using Tolvane.Economy;
using Tolvane.Inventory;
using Tolvane.Players;
using Tolvane.Profiles;
using Tolvane.Quests;
using Tolvane.Timing;

namespace Gallery.Scenes;

/// <summary>Managers that have never started, for what asks them how it stands: they have nothing to offer.</summary>
internal static class Understudies
{
    public static void Bind()
    {
        var managers = new Dictionary<Type, IManager>();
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
        Bind(new InventoryManager());
        Bind(new NoAdsManager());
        Bind<AdsManager>(new NoAds());
        Bind(new UserDataHandler());
        Bind(new AdwallManager());

        void Bind<T>(T manager)
            where T : class, IManager
        {
            // Marked as failed before anything can reach it. The dictionary holds only the
            // managers bound so far, so the order of the calls above decides what each finds in it
            // at this point.
            manager.HasFailed = true;
            manager.SetDependencies(managers);
            // The key is the type argument, not the object's own type: StoppedClock is found as
            // TimeManager because the call names that type.
            managers[typeof(T)] = manager;
            DependencyProvider.ReplaceInstance(manager);
        }
    }

    private sealed class NoAds : AdsManager;

    private sealed class StoppedClock : TimeManager
    {
        public override long SecondsSinceGameStart => 0;

        public override long GetSessionStartTime() => 0;

        public override long GetTimeSpentInGame() => 0;

        public override Task Initialize() => Task.CompletedTask;
    }
}
