using System.Collections;
using Engine.Hosting;
using Engine.Timing;
using Numora.Constants;
using Numora.Jigsaw.Popups;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Screens;

/// <summary>A piece from the player's hand becomes a tile of the picture. Which one is up to chance.</summary>
internal abstract partial class BaseJigsawScreen
{
    /// <summary>A little less than the held button takes from one piece to the next.</summary>
    private const float BetweenTiles = 0.25f;
    private const float RiseSeconds = 0.4f;
    private const float DropSeconds = 0.2f;
    private const float AfterLanding = 0.2f;
    private const float RiseVolume = 0.3f;
    private const float LandingVolume = 0.5f;

    private List<(int Row, int Column)> _remainingTiles = [];
    private Task<object>? _popupPictures;
    private double _lastPlaced = double.NegativeInfinity;

    /// <summary>The last tile is on its way, or the next picture.</summary>
    public bool IsPictureFull => _remainingTiles.Count == 0;

    public void OnFillBtnClick()
    {
        var now = GameHost.Require().Clock.Time;
        if (now < _lastPlaced + BetweenTiles || IsPictureFull || Jigsaw.GetTotalJigsawPiecesCollected() < 1)
            return;

        _lastPlaced = now;
        var index = Random.Shared.Next(_remainingTiles.Count);
        var (row, column) = _remainingTiles[index];
        _remainingTiles.RemoveAt(index);
        // Kept at once: the flight is only seen.
        Jigsaw.PlaceTile(row, column);
        StartRoutine(Place(row, column, isLast: _remainingTiles.Count == 0));
        FillButton.UpdateCount();
        OnTilePlaced();
        SendTracking(GameTrackingConstants.TRACK_FILL);
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_JIGSAW_EVENT_DATA, f: Jigsaw.GetTrackF());
    }

    protected virtual void OnTilePlaced()
    {
    }

    private static void PlaySound(string name, float volume) =>
        DependencyProvider.Get<AudioController>().PlaySound(name, volume);

    /// <summary>Several tiles may be on their way; they land in the order in which they set out.</summary>
    private IEnumerator Place(int row, int column, bool isLast)
    {
        if (isLast)
            _popupPictures = JigsawPopupLayouts.PaintCompletedAhead(_picture!, Jigsaw.Rows);
        var tile = Puzzle.Fly(row, column, FillButton.Node, RiseSeconds, DropSeconds);
        yield return Wait.Seconds(RiseSeconds);
        Puzzle.Sparkle(tile);
        PlaySound(AudioConstants.WaterAddAudioClipName, RiseVolume);
        yield return Wait.Seconds(DropSeconds);
        Puzzle.Land(tile, row, column);
        PlaySound(AudioConstants.ReleaseCellAudioClipName, LandingVolume);
        ShowProgress();
        yield return Wait.Seconds(AfterLanding);
        if (!isLast)
            yield break;

        FillButton.StopHold();
        CompletePuzzle();
    }
}
