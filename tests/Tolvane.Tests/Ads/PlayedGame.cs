namespace Tolvane.Tests.Ads;

/// <summary>A game whose player has come as far as the test says. Moves are not counted.</summary>
internal sealed class PlayedGame : SilentGame
{
    public int Levels { get; set; } = 100;

    public override int GetTotalLevelsCompleted() => Levels;

    public override int GetTotalMovesCount() => -1;
}
