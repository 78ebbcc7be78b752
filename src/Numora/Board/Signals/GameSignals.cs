namespace Numora.Board;

/// <summary>The watch-to-earn bubble came onto the board, or left it.</summary>
internal readonly record struct BubbleSignal(bool Spawned);

/// <summary>The daily-challenge calendar turned to another month.</summary>
internal sealed record CalendarUpdatedSignal;

/// <summary>Adds to the progress of the chapter.</summary>
internal readonly record struct GrantChapterProgressSignal(int GrantValue);
