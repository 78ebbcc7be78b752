using Engine.Scene;
using Numora.Board;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;

namespace Numora.Play.Series;

/// <summary>A relax or expert level that has just been solved.</summary>
/// <param name="LevelProgressData">Its counters are those of the solved level; its level index may be the next one.</param>
/// <param name="Landscape">Soft behind the board.</param>
/// <param name="Equations">In the order in which they are rewarded.</param>
/// <param name="RackRectNode">The tray, on whose upper edge the totals stand.</param>
/// <param name="GameBoardTransform">Holds the cells.</param>
/// <param name="StarRectNode">From where the stars fly.</param>
/// <param name="ShowInterstitialAd">Shows an ad if one is due, in the room for so many scenes; answers how many there were.</param>
/// <param name="TotalRackElements">Tiles that the level began with.</param>
internal sealed record SolvedLevel(
    int LevelIndex,
    LevelProgressData LevelProgressData,
    LevelMode LevelMode,
    LevelDifficulty LevelDifficulty,
    Backdrop Landscape,
    List<Equation> Equations,
    Node RackRectNode,
    Node GameBoardTransform,
    Node StarRectNode,
    GamePlayTopHud GamePlayTopHud,
    Func<int, Task<int>> ShowInterstitialAd,
    int TotalRackElements);
