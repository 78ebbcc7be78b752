using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Jigsaw.Saving;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Containers;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Levels;

/// <summary>
/// The pieces of one level. They lie in empty cells, and the first change of a cell collects its piece. What is collected is
/// the player's at once; the flight to the bar only shows it.
/// </summary>
/// <param name="flightLayer">Above the board.</param>
/// <param name="endOffers">Clears the board of what would disturb a tutorial.</param>
internal sealed partial class JigsawGameplayManager(
    QivJigsawController jigsaw, JigsawReferenceProvider bar, BoardInPlay board, LevelMode mode, Node flightLayer, Action endOffers) : IDisposable
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private readonly Dictionary<int, SingleJigsawPiece> _pieces = [];
    private SingleJigsawPiece? _deferred;
    private int _collected;
    private int _total;
    private Task _wordGone = Task.CompletedTask;

    /// <summary>A level that goes on has the same pieces in the same cells.</summary>
    public void Initialize()
    {
        _signalBus.Register<CellStateChangedSignal>(OnCellStateChanged);
        jigsaw.OnEventTimerEndedAction += ClearJigsawUI;
        SetJigsawSlider(animate: false);
        if (jigsaw.GetPieces(mode).Count > 0 ? Restore() : Scatter())
            ShowBar();
    }

    public void Dispose()
    {
        _signalBus.Unregister<CellStateChangedSignal>(OnCellStateChanged);
        jigsaw.OnEventTimerEndedAction -= ClearJigsawUI;
    }

    public void SetJigsawSlider(bool animate)
    {
        bar.Fill(jigsaw.PuzzleShare, animate);
        // After the last tile the level itself starts the tutorial, when its own ending leaves room.
        if (jigsaw.PuzzleShare >= 1 && !board.Verifier.IsLevelComplete())
            CheckAndShowJigsawFtue().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>The last picture of the event is complete, or its time is over: pieces are of no more use.</summary>
    public void ClearJigsawUI()
    {
        bar.Node.SetActive(false);
        foreach (var piece in _pieces.Values)
            piece.Node.Destroy();
        _pieces.Clear();
    }

    /// <summary>The level is solved. The bar makes way for the words that follow.</summary>
    public void EndLevel()
    {
        jigsaw.ResetJigsawPieces(mode);
        bar.Fade(isIn: false);
    }

    /// <summary>The word after the level is not disturbed.</summary>
    public void StayHiddenUntil(Task wordGone) => _wordGone = wordGone;

    /// <summary>The piece under the last tile has waited until somebody looks.</summary>
    public async Task PlayDeferredAnimationAsync()
    {
        if (_deferred is not { } piece)
            return;

        _deferred = null;
        await _wordGone;
        bar.Fade(isIn: true);
        await Fly(piece);
        bar.Fade(isIn: false);
    }

    /// <summary>Shares out the pieces of a new level; answers false where it has no room for them.</summary>
    private bool Scatter()
    {
        var count = (int)board.Level.LevelDifficulty + 1;
        if (board.RackController.GetCurrentRackElementsCount() < count)
            return false;

        var cells = board.GridController.InputCellViews
            .Where(cell => string.IsNullOrEmpty(cell.Cell.Value) && string.IsNullOrEmpty(cell.Cell.powerupUsedValue))
            .ToList();
        cells.Shuffle();
        foreach (var cell in cells.Take(count))
        {
            var piece = new JigsawPiece(cell.TileId, jigsaw.IsJigsawMultiplierPowerUpActive ? JigsawPieceStatus.DoubledNotCollected : default);
            jigsaw.AddPiece(mode, piece);
            Add(cell, piece);
        }

        return true;
    }

    private bool Restore()
    {
        foreach (var saved in jigsaw.GetPieces(mode).ToList())
            if (saved.IsCollected)
            {
                _collected += saved.Worth;
                _total += saved.Worth;
            }
            else if (board.GridController.InputCellViews.FirstOrDefault(cell => cell.TileId == saved.CellId) is { } cell)
            {
                Add(cell, saved);
            }

        if (jigsaw.IsJigsawMultiplierPowerUpActive)
            SetJigsawPiecesState();
        return true;
    }

    private void Add(InputCellView cell, JigsawPiece piece)
    {
        _pieces[piece.CellId] = SingleJigsawPiece.Make(cell, piece);
        _total += piece.Worth;
    }

    private void ShowBar()
    {
        bar.Node.SetActive(true);
        bar.JigsawPowerUp.Initialize(SetJigsawPiecesState);
    }

    /// <summary>Doubles what still lies on the board.</summary>
    private void SetJigsawPiecesState()
    {
        foreach (var view in _pieces.Values.Where(view => !view.Piece.IsDoubled))
        {
            view.Piece = view.Piece.Doubled();
            jigsaw.UpdatePiece(mode, view.Piece);
            _total++;
        }
    }

    private void OnCellStateChanged(CellStateChangedSignal signal)
    {
        // What fails here must not cost the player his move.
        if (!signal.FromInitialized && _pieces.Remove(signal.Cell.TileId, out var view))
            Guard.Run(() => Collect(view));
    }

    private void Collect(SingleJigsawPiece view)
    {
        jigsaw.CollectPiece(mode, view.Piece);
        _collected += view.Piece.Worth;
        SendTracking();
        if (board.Verifier.IsLevelComplete())
            _deferred = view;
        else
            Fly(view).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    private async Task Fly(SingleJigsawPiece piece)
    {
        if (!piece.Alive())
            return;

        await piece.Fly(flightLayer, bar.AnimEndTransform);
        if (!bar.Alive())
            return;

        bar.JigsawBarFeedbackPlayer.Play();
        SetJigsawSlider(animate: true);
    }

    private void SendTracking()
    {
        Track.AddTracking(
            k: TrackingConstants.TRACK_GAME,
            p: DialogTrack.World,
            c: GameTrackingConstants.TRACK_JIGSAW_COLLECT,
            o: $"{_collected}_{_total}",
            s: jigsaw.IsJigsawMultiplierPowerUpActive ? GameTrackingConstants.TRACK_ACTIVE : TrackingConstants.TRACK_INACTIVE);
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_JIGSAW_EVENT_DATA, f: jigsaw.GetTrackF());
    }
}
