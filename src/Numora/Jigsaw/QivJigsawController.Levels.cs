using Numora.Board;
using Numora.Jigsaw.Saving;

namespace Numora.Jigsaw;

/// <summary>The pieces on the cells of the two levels in progress.</summary>
internal sealed partial class QivJigsawController
{
    public IReadOnlyList<JigsawPiece> GetPieces(LevelMode mode) => PiecesOf(_file.DataModifier, mode);

    public void AddPiece(LevelMode mode, JigsawPiece piece) => _file.Change(record => PiecesOf(record, mode).Add(piece));

    /// <summary>Keeps the piece's new state. A level that is over has forgotten its pieces.</summary>
    public void UpdatePiece(LevelMode mode, JigsawPiece piece)
    {
        var index = PiecesOf(_file.DataModifier, mode).FindIndex(other => other.CellId == piece.CellId);
        if (index >= 0)
            _file.Change(record => PiecesOf(record, mode)[index] = piece);
    }

    /// <summary>The piece goes from its cell into the player's hand.</summary>
    public void CollectPiece(LevelMode mode, JigsawPiece piece)
    {
        UpdatePiece(mode, piece.Taken());
        IncrementJigsawPiecesCollected(piece.Worth);
    }

    /// <summary>The level is over; the next one gets pieces of its own.</summary>
    public void ResetJigsawPieces(LevelMode mode)
    {
        if (IsFeatureUnlocked() && IsEventTimerActive)
            _file.Change(record => PiecesOf(record, mode).Clear());
    }

    private static List<JigsawPiece> PiecesOf(QivJigsawDataObject record, LevelMode mode) =>
        mode == LevelMode.Relax ? record.RelaxModeJigsawPieces : record.ExpertModeJigsawPieces;
}
