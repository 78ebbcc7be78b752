using Engine.Scene;

namespace Numora.Tutorial;

/// <summary>Where the parts of the first steps go.</summary>
/// <param name="Cells">The cells lie around its middle.</param>
/// <param name="Rack">The tiles lie around its middle.</param>
/// <param name="Overlay">Above everything, as large as the screen.</param>
/// <param name="Speech">Says what to do.</param>
internal sealed record FtueBoard(Node Cells, Node Rack, Node Overlay, FtueSpeech Speech);
