namespace Numora.BonusPuzzle;

internal readonly record struct BonusPuzzleLifetimeUnlockSignal;

/// <summary>How much a player earns, from which the strength of the bots follows.</summary>
/// <param name="Score">Points.</param>
/// <param name="Duration">Minutes in which they are earned.</param>
internal readonly record struct BonusPuzzleUpdateMetricsSignal(long Score, long Duration);

internal readonly record struct BonusPuzzleLeaderboardIncrementPlayerScoreSignal(long Increment);

/// <summary>Nothing of the last leaderboard waits any more.</summary>
internal readonly record struct BonusPuzzlePendingRewardsGrantedSignal;

internal readonly record struct BonusPuzzleLeaderboardEnded;

/// <summary>The player has taken what the last leaderboard brought.</summary>
internal readonly record struct BonusPuzzleClaimClickedSignal;

internal readonly record struct BonusPuzzleOptionClickedSignal(bool IsCorrectOptionClicked);

/// <summary>The explained equation is answered; the run itself follows.</summary>
internal readonly record struct BonusPuzzleRestartGameboardScreen;

/// <summary>The player stays in the run.</summary>
internal readonly record struct BonusPuzzlePopupCancelBtnClicked;

internal readonly record struct OnBonusPuzzleFtueHandClick;
