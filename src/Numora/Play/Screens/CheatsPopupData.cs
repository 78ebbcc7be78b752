using Numora.Board;
using Tolvane.Screens;

namespace Numora.Play.Screens;

/// <summary>The level over which the makers' tools were opened.</summary>
/// <param name="levelMode">None where the level belongs to no series.</param>
internal sealed class CheatsPopupData(BoardInPlay board, BaseGameplayScreen screen, LevelMode? levelMode = null) : ZumScreenData
{
    public BoardInPlay Board { get; } = board;

    public BaseGameplayScreen BaseGameplayScreen { get; } = screen;

    public LevelMode? LevelMode { get; } = levelMode;
}
