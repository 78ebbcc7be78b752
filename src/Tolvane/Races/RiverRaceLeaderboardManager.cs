namespace Tolvane.Races;

/// <summary>The standings of a race. A game decides who leads, and when it is over.</summary>
public class RiverRaceLeaderboardManager
{
    /// <summary>The player's key; the others follow.</summary>
    public const int Player = 0;

    protected RiverRaceFileHandler File { get; private set; } = null!;

    protected RiverRaceConfigV2 Config { get; private set; } = null!;

    public virtual void Initialize(RiverRaceFileHandler riverRaceFileHandler, RiverRaceConfigV2 config) =>
        (File, Config) = (riverRaceFileHandler, config);

    /// <summary>From 1.</summary>
    public virtual int GetPlayerRank() => 1;

    /// <summary>Ends a race that is decided.</summary>
    public virtual void CheckGameOver()
    {
    }

    public virtual void UpdatePlayerProgress(int count)
    {
        if (GetPlayerData() is { } player)
            File.PutLast(Player, player with { PlayerProgress = player.PlayerProgress + count, PlayerRank = 0 });
    }

    /// <summary>Null before the first race.</summary>
    public PlayerData? GetPlayerData() => File.Find(Player);
}
