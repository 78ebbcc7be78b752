using Numora.Leaderboard;
using Numora.Quests;
using Tolvane.Leaderboards;

namespace Numora.Daily.Levels;

/// <summary>What a solved day was worth; nothing when it had been solved before. The coins are granted already.</summary>
internal sealed record DayReward
{
    public required int BaseCoins { get; init; }

    public required int BaseStars { get; init; }

    /// <summary>The weekly league before these stars, which count already.</summary>
    public required List<LeaderboardPanelData> LeagueBefore { get; init; }

    public required QuestReport Quests { get; init; }

    /// <summary>What a video made of it; whoever offers the video grants what is added, rounded as here.</summary>
    public float Multiplier { get; set; } = 1;

    public int Coins => BaseCoins + (int)MathF.Round((Multiplier - 1) * BaseCoins, MidpointRounding.ToEven);

    public int Stars => (int)MathF.Round(Multiplier * BaseStars, MidpointRounding.ToEven);

    public EarnedStars LeagueStars => new(LeagueBefore, Stars);
}
