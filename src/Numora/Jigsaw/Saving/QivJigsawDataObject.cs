using Tolvane.Jigsaw;

namespace Numora.Jigsaw.Saving;

/// <summary>What this game remembers beside the event itself.</summary>
internal sealed class QivJigsawDataObject : JigsawDataObject
{
    public List<JigsawPiece> RelaxModeJigsawPieces { get; set; } = [];

    public List<JigsawPiece> ExpertModeJigsawPieces { get; set; } = [];

    /// <summary>When the player last earned double pieces.</summary>
    public long JigsawMultiplierPowerupStartTime { get; set; }

    /// <summary>By event, the pictures that the player has completed.</summary>
    public Dictionary<int, List<int>> JigsawPuzzlesCompleted { get; set; } = [];

    public Dictionary<int, bool> StartPopupSeenForEvent { get; set; } = [];

    /// <summary>The event in which the pieces in hand were found.</summary>
    public int LastPlayedEventIndex { get; set; }

    /// <summary>Left in hand when another event began, by their own.</summary>
    public Dictionary<int, int> PiecesOfOtherEvents { get; set; } = [];

    public bool ShouldSerializePiecesOfOtherEvents() => PiecesOfOtherEvents.Count > 0;
}
