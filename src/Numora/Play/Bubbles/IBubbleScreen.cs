using Numora.Board;
using Numora.Play.Hints;

namespace Numora.Play.Bubbles;

/// <summary>A level screen over whose board bubbles may float.</summary>
internal interface IBubbleScreen : IHelpedScreen
{
    LevelMode GetLevelMode { get; }

    GamePlayReferencesProvider GamePlayReferencesProvider { get; }

    /// <summary>The bubble on the board that has not burst.</summary>
    W2EBubble? LiveBubble { get; }

    void SetCurrentBubble(Cell cell, W2EBubble bubble);
}
