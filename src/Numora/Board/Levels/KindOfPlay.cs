namespace Numora.Board;

/// <summary>
/// What a kind of play says of itself, in the folder of its feature. What it does not say does not happen: a solved level
/// then moves no series on, and its helpers cost what they cost.
/// </summary>
internal sealed record KindOfPlay(LevelType Type)
{
    /// <summary>A solved level opens the next one of its series, for which the saved board makes room.</summary>
    public bool IsSeries { get; init; }

    /// <summary>A solved level is reported as a step of the player's life with the game.</summary>
    public bool IsReported { get; init; }

    /// <summary>Helpers can be had for a film, and whoever cannot pay is led to the store.</summary>
    public bool HasOffers { get; init; }

    /// <summary>Results show running totals. Such a board is never gone back to, so its changes need no saving.</summary>
    public bool ShowsTotals { get; init; }

    /// <summary>What a film can make of the rewards, by the fields of the meter from its middle outwards.</summary>
    public IReadOnlyList<float> Multipliers { get; init; } = [];
}
