using Tolvane.Screens;

namespace Numora.BonusPuzzle.Run;

/// <param name="goOn">Opens what follows the run; without it, the home screen does.</param>
internal sealed class BonusPuzzleGameBoardScreenData(Action? goOn) : ZumScreenData
{
    public Action? GoOn { get; } = goOn;
}
