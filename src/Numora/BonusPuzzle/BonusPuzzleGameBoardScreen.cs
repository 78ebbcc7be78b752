using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.BonusPuzzle;

/// <summary>The bonus puzzle itself.</summary>
internal sealed class BonusPuzzleGameBoardScreen : ZumScreen, IFeatureToCome;
