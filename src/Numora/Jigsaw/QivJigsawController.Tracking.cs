using System.Globalization;

namespace Numora.Jigsaw;

internal sealed partial class QivJigsawController
{
    /// <summary>Tiles of the picture before the current one.</summary>
    private static readonly int[] FormerTiles = [0, 25, 36, 49, 64, 81];

    /// <summary>Event and picture.</summary>
    public string GetTrackG() => string.Create(CultureInfo.InvariantCulture, $"e{EventId}_p{CurrentPuzzleIndex}");

    /// <summary>Pieces in hand, placed tiles, picture.</summary>
    public string GetTrackS() =>
        string.Create(CultureInfo.InvariantCulture, $"{GetTotalJigsawPiecesCollected()}_{PlacedTiles.Count}_{CurrentPuzzleIndex}");

    /// <summary>Pieces found and pieces placed, with those of the picture before.</summary>
    public string GetTrackF()
    {
        var placed = PlacedTiles.Count + FormerTiles[Math.Clamp(CurrentPuzzleIndex, 0, FormerTiles.Length - 1)];
        return string.Create(CultureInfo.InvariantCulture, $"{GetTotalJigsawPiecesCollected() + placed}_{placed}");
    }
}
