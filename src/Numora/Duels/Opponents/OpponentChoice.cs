using Numora.Board;
using Tolvane.Common;
using Tolvane.Containers;
using Tolvane.Core;
using Tolvane.Profiles;

namespace Numora.Duels.Opponents;

/// <summary>
/// Draws opponents near the player's league. While the game runs each league has the same twenty; whoever is met as an
/// equal is not met as a stronger or a weaker one.
/// </summary>
internal sealed class OpponentChoice
{
    private const int BotsInLeague = 20;

    private static readonly RandomGeneratorChangesForBotGeneration BotGenerationValues = new(0.6f, 0.6f, 0.4f, 0.4f);

    private readonly Dictionary<BattleModeLeague, List<PlayerProfile>> _bots = [];

    private static PlayerProfileManager Profiles => DependencyProvider.Get<PlayerProfileManager>();

    public BattleModeOpponentData Draw(BattleModeLeague playerLeague)
    {
        var league = GetNewOpponentLeague(playerLeague, Random.Shared.NextDouble());
        return new BattleModeOpponentData(GetRandomBot(playerLeague, league), league);
    }

    /// <param name="draw">From 0 to 1.</param>
    public static BattleModeLeague GetNewOpponentLeague(BattleModeLeague player, double draw) => (player, draw) switch
    {
        (BattleModeLeague.Bronze1, < 0.2) => player + 1,
        (BattleModeLeague.Bronze1, _) => player,
        (_, < 0.1) => player - 1,
        ( < BattleModeLeague.EternalMaster, < 0.3) => player + 1,
        _ => player,
    };

    /// <summary>The part of the league's bots among which an opponent is drawn.</summary>
    public static Range GetPool(int count, int leagueDifference)
    {
        var third = count / 3;
        return leagueDifference switch
        {
            0 => ..third,
            < 0 => third..(2 * third),
            _ => (2 * third)..,
        };
    }

    private PlayerProfile GetRandomBot(BattleModeLeague player, BattleModeLeague opponent)
    {
        var random = new Random(StableHash.Of($"{(int)player}_{Profiles.GetPlayerName()}"));
        var bots = GetBots(player, random);
        bots.Shuffle(random);
        if (bots.Count < 3)
            return bots.FirstOrDefault();

        var pool = bots[GetPool(bots.Count, opponent - player)];
        var duel = DependencyProvider.Get<PlayerProgressManager>().GetBattleModeIndex();
        return pool[new Random(StableHash.Of($"{random.Next()}_{duel}")).Next(pool.Count)];
    }

    private List<PlayerProfile> GetBots(BattleModeLeague league, Random random)
    {
        if (!_bots.TryGetValue(league, out var bots))
            _bots[league] = bots = Profiles.GetBotProfiles(BotsInLeague, BotGenerationValues, random);
        return bots;
    }
}
