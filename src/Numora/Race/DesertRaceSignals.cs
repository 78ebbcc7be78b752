namespace Numora.Race;

/// <summary>The player has been shown a score.</summary>
/// <param name="ShouldScoreUiUpdate">It is news for the lanes on show.</param>
internal readonly record struct DesertRaceScoreUpdatedSignal(int PlayerNumber, int PlayerScore, bool ShouldScoreUiUpdate);

/// <summary>The lanes on show are to be ranked anew.</summary>
internal readonly record struct DesertRaceChangeScoreUISignal;
