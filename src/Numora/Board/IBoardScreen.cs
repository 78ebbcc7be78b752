namespace Numora.Board;

/// <summary>What the board must know of the level screen it is played on.</summary>
internal interface IBoardScreen
{
    /// <summary>Where in the game the player is, for telemetry.</summary>
    string TrackP { get; }

    KindOfPlay Kind { get; }

    /// <summary>True begins the board anew; false goes on with a saved one. Level screens say it with <c>StartsAfresh</c>.</summary>
    bool ShouldLoadPreviousLevelData();

    /// <summary>The board is solved, a frame after its last move. It is up to the screen to tell others.</summary>
    void OnLevelComplete(LevelCompleteSignal signal);
}
