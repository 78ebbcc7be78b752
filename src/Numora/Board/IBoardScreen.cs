namespace Numora.Board;

/// <summary>What the board must know of the level screen it is played on.</summary>
internal interface IBoardScreen
{
    /// <summary>Where in the game the player is, for telemetry.</summary>
    string TrackP { get; }

    KindOfPlay Kind { get; }

    /// <summary>The level never goes on where it was left.</summary>
    bool ShouldLoadPreviousLevelData();

    /// <summary>The board is solved, a frame after its last move. It is up to the screen to tell others.</summary>
    void OnLevelComplete(LevelCompleteSignal signal);
}
