namespace Tolvane.Sequences.Actions;

/// <summary>What the telemetry rows of a run have in common; each text may be empty.</summary>
public sealed record SequenceTrackData(string TrackK = "", string TrackP = "", string TrackC = "", string TrackO = "");
