namespace Tolvane.Tracking;

/// <summary>A row that is written down with a step of a sequence and sent when the step is played.</summary>
public sealed record SerializedTrackData(
    string K = "", string P = "", string C = "", string O = "", string F = "", string G = "", string S = "")
{
    public void Send() => Track.AddTracking(K, P, C, O, F, G, S);
}
