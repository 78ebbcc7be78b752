namespace Tolvane.Economy.RefillingVideos;

/// <summary>The game's counters, made anew for each start.</summary>
public sealed record RefillingW2EConfig(IReadOnlyList<RefillingW2EFeature> Features);
