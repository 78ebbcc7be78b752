using Numora.Leaderboard;
using Tolvane.Leaderboards;

namespace Numora.Play.Series;

/// <summary>What a solved level was worth. Coins and chapter progress are granted already.</summary>
internal sealed record LevelReward
{
    public required int Equations { get; init; }

    /// <summary>Before the multiplier.</summary>
    public required int BaseStars { get; init; }

    /// <summary>The weekly league before these stars, which count already.</summary>
    public required List<LeaderboardPanelData> LeagueBefore { get; init; }

    public required int Mistakes { get; init; }

    /// <summary>For the ladder; 0 while it is closed.</summary>
    public required int LadderProgress { get; init; }

    public required bool HasStreakGrown { get; init; }

    /// <summary>What a video made of it; whoever offers the video grants what is added, rounded as here.</summary>
    public float Multiplier { get; set; } = 1;

    public int Coins => Equations + (int)MathF.Round((Multiplier - 1) * Equations, MidpointRounding.ToEven);

    public int ChapterProgress => Equations + (int)((Multiplier - 1) * Equations);

    public int Stars => (int)(Multiplier * BaseStars);

    public EarnedStars LeagueStars => new(LeagueBefore, Stars);
}
