using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.BonusPuzzle;

/// <summary>How the players of the bonus puzzle stand.</summary>
internal sealed class BonusPuzzleLeaderBoardScreen : ZumScreen, IFeatureToCome;
