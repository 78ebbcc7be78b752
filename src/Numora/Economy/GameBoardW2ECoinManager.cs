using Tolvane.Core;

namespace Numora.Economy;

/// <summary>The coin beside the board that a video gives. Hidden for now.</summary>
internal sealed class GameBoardW2ECoinManager : BaseManager, IFeatureToCome;
