/*
 * Creates the game's managers and starts them in the order they depend on one another.
 * CreateStaticElements sets off early loads, BindGameSideDependenciesForTolvane adds managers to
 * the dependency graph, and BindGameSideDependencies starts the remaining ones one by one. Each of
 * these goes through Bind, which gives it what it needs and makes it known, before Start or
 * TryStart runs it.
 */
using Engine.Audio;
using Engine.Hosting;
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.Chapters;
using Numora.Constants;
using Numora.Daily;
using Numora.Duels;
using Numora.Economy;
using Numora.Home;
using Numora.Jigsaw;
using Numora.Leaderboard;
using Numora.Quests;
using Numora.Race;
using Numora.Screens.TopBars;
using Numora.Store;
using Numora.Tutorial;
using Numora.Unlocks;
using Tolvane.Audio;
using Tolvane.Boot;
using Tolvane.Collections;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Footer;
using Tolvane.Quests;
using Tolvane.Sequences.Velko;

namespace Numora.Boot;

/// <summary>The game's own managers.</summary>
internal sealed class NumoraBootDependenciesBinder : BootDependenciesBinder
{
    /// <summary>What later managers wait for is read from the first moment, beside the first waves.</summary>
    public override void CreateStaticElements()
    {
        // The results are not kept here; the calls only set the loading going.
        var content = GameHost.Require().Content;
        content.LoadLabel<AudioClip>("sfx");
        content.Load<LevelCatalogue>(GameConstants.RELAX_CATALOGUE);
        content.Load<LevelCatalogue>(GameConstants.EXPERT_CATALOGUE);
        content.Load<LevelCatalogue>(GameConstants.DAILY_CHALLENGE_CATALOGUE);
    }

    public override void BindGameSideDependenciesForTolvane(DependencyManager graph)
    {
        graph.AddDependency(DependencyManager.CreateSingletonComponent<AudioController>());
        graph.AddDependency(new VelkoSequenceRunner());
        graph.AddDependency(new GenericCollectionMechanicManager());
        graph.AddDependency(new PlayerProgressManager());
        graph.AddDependency(new ChaptersProgressManager());
        graph.AddDependency(new LevelProgressManager());
        graph.AddDependency(new ChapterController());
        graph.AddDependency(new LadderDailyRewardsManager());
        // Listens for the binding of ChaptersProgressManager and then asks for
        // PlayerProgressManager, so it must be hooked up before the graph binds them, and the
        // latter must be bound first.
        FirstLandscape.PaintDuring(graph);
    }

    /// <summary>One after the other: a manager finds those before it. What the game can do without is only tried; any other failure ends the start.</summary>
    public override async Task BindGameSideDependencies()
    {
        // Bound before the first manager starts, so that all of those below can find it.
        DependencyProvider.BindInstance<ITopBarDoors>(new TopBarDoors());
        await Start(new EconomyManager());
        await TryStart(new LeaguesLeaderboardGameManager());
        await Start(new QuorrelFtueManager());
        await Start(new TileRegistry());
        await Start(new CellFontSizeManager());
        await Start(new LevelLoader());
        await TryStart(new CalendarProgressManager());
        await Start(new QivRefillingW2EManager());
        await Start(new GameCacheHandler());
        await TryStart(new FtueProgressManager());
        // Works even if the start above failed, because TryStart binds the manager before trying
        // it. The same object then answers for the interface.
        DependencyProvider.BindInstance<IJigsawTutorial>(DependencyProvider.Get<FtueProgressManager>());
        await TryStart(new DesertRaceManager());
        await TryStart(new W2EManager());
        await TryStart(new DesertRaceController());
        await TryStart(new QivJigsawController());
        await Start(new GameBoardW2ECoinManager());
        await TryStart(new BonusPuzzleHandler());
        await Start(new StoreFeature());
        await Start(new DailyChallengeFeature());
        await Start(new HomeFeature());
        await TryStart(new BattleModeFeature());
        // QuestsManager is not started here, only told to set up its mechanics, after the managers
        // above are bound.
        await DependencyProvider.Get<QuestsManager>().InitializeMechanics();
        await TryStart(new VureRivuroFeatureController());
        // Follows the four features that FooterTabs names, so they are bound when the footer is
        // constructed.
        await DependencyProvider.BindInstance(new FooterManager()).Construct();
        await Start(new IapPopupsManager());
    }

    private static Task Start<T>(T manager)
        where T : BaseManager =>
        DependencyManager.Start(Bind(manager));

    /// <summary>
    /// Only the start is tried: Bind runs outside it, so a failure while handing over needs still
    /// ends the boot. The type's name tells which manager it was.
    /// </summary>
    private static Task TryStart<T>(T manager)
        where T : BaseManager =>
        DependencyManager.TryStart(Bind(manager), typeof(T).Name);

    private static T Bind<T>(T manager)
        where T : BaseManager
    {
        // Needs come first, so nobody can find a manager that is still without them. They must
        // already be bound, which is why the order of the starts matters.
        DependencyManager.HandOverNeeds(manager);
        return DependencyProvider.BindInstance(manager);
    }
}
