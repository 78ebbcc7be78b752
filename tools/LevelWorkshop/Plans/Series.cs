using Numora.Board;

namespace LevelWorkshop.Plans;

/// <summary>A catalogue: its content key, its size, and what it wants at each position.</summary>
internal sealed record Series(string Key, LevelMode Mode, int Size, Func<int, Slot> Plan);
