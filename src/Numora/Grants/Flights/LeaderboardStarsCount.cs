/*
 * Keeps the star count of the running level and counts it up or down on screen. Initialize hands
 * over the level's data and shows what is stored there; after that, cell changes arrive over the
 * signal bus while the component is enabled. Both ways end in OnTilesCountChanged, which plays the
 * count and then stores it.
 */
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Tolvane.Core;

namespace Numora.Grants.Flights;

/// <summary>The stars of the running level: five for every tile that is not wrong.</summary>
internal sealed class LeaderboardStarsCount : Component
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private LevelProgressData? _levelProgressData;

    /// <summary>Holds the step that counts.</summary>
    public required FeedbackPlayer FeedbackPlayer { get; init; }

    public int CurrentCount => _levelProgressData?.LeaderBoardStars ?? 0;

    public void Initialize(LevelProgressData levelProgressData)
    {
        _levelProgressData = levelProgressData;
        OnTilesCountChanged(levelProgressData.LeaderBoardStars);
    }

    protected override void OnEnabled() => _signalBus.Register<CellStateChangedSignal>(OnCellStateChange);

    protected override void OnDisabled() => _signalBus.Unregister<CellStateChangedSignal>(OnCellStateChange);

    private void OnCellStateChange(CellStateChangedSignal signal)
    {
        // Cells also report while a board is being set up; those signals are left out, as are
        // cells without a grid.
        if (!signal.FromInitialized && signal.Cell.Grid is { } grid)
            OnTilesCountChanged(grid.GetCorrectTiles() * GameConstants.LEADERBOARD_STAR_MULTIPLIER);
    }

    private void OnTilesCountChanged(int newCount)
    {
        if (_levelProgressData == null || FeedbackPlayer.Step<CountStep>() is not { } step)
            return;

        // The start is read through CurrentCount, which looks into the same data that is written
        // below. Storing first would make both ends equal, and nothing would count.
        newCount = Math.Max(newCount, 0);
        (step.From, step.To) = (CurrentCount, newCount);
        FeedbackPlayer.Play();
        _levelProgressData.SetLeaderBoardStars(newCount);
    }
}
