namespace Numora.Jigsaw;

/// <summary>The last tile of a picture lies in its place.</summary>
internal sealed record PuzzleCompletedSignal;
