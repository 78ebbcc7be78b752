namespace Numora.Board;

/// <summary>
/// The moves of a board that can be taken back, newest last. It works on the saved board's own list, so that
/// both are always the same.
/// </summary>
internal sealed class UndoStack(LevelProgressData board)
{
    private List<GamePlayActionData> _records = board.ActionStack ?? [];

    public bool IsEmpty => _records.Count == 0;

    public void Push(GamePlayActionData record)
    {
        _records.Add(record);
        board.UpdateActionStack(_records);
    }

    /// <summary>Moves made so far can no longer be taken back.</summary>
    public void Reset()
    {
        _records = [];
        board.UpdateActionStack(_records);
    }

    public GamePlayActionData? Pop()
    {
        if (IsEmpty)
            return null;

        var record = _records[^1];
        _records.RemoveAt(_records.Count - 1);
        board.UpdateActionStack(_records);
        return record;
    }
}
