namespace Tolvane.Containers;

/// <summary>A range of whole numbers for draws, without its upper end.</summary>
public readonly record struct MinMax(int Min, int Max)
{
    public int GetRandom() => Random.Shared.Next(Min, Max);

    public int GetClamped(int value) => Math.Clamp(value, Min, Max);
}
