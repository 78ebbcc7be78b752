using Engine.Scene;
using Numora.Board;
using Numora.Screens.TopBars;

namespace Numora.Daily.Levels;

/// <summary>A daily challenge that has just been solved.</summary>
/// <param name="LevelProgressData">For the time on the board.</param>
/// <param name="GameBoardRectNode">Holds the cells.</param>
/// <param name="ShowInterstitialAd">Shows an ad if one is due.</param>
/// <param name="StarsCollected">None when the day had been solved before; so with the coins.</param>
/// <param name="DcState">The crowns.</param>
internal sealed record SolvedDay(
    LevelProgressData LevelProgressData,
    List<Equation> Equations,
    Node GameBoardRectNode,
    GamePlayTopHud GamePlayTopHud,
    Func<Task> ShowInterstitialAd,
    int StarsCollected,
    int CoinsCollected,
    DailyChallengePlayState DcState)
{
    /// <summary>1 to 3.</summary>
    public int CrownsCount => DcState switch
    {
        DailyChallengePlayState.ThreeCrown => 3,
        DailyChallengePlayState.TwoCrown => 2,
        _ => 1,
    };
}
