namespace Tolvane.Containers;

/// <summary>A range of whole numbers for draws, without its upper end.</summary>
public readonly record struct MinMax(int Min, int Max)
{
    public int GetRandom() => Random.Shared.Next(Min, Max);

    public int GetClamped(int value) => Math.Clamp(value, Min, Max);
}

/// <summary>A range of fractions for draws.</summary>
public readonly record struct MinMaxFloat(float Min, float Max)
{
    public float GetRandom() => Min + (Max - Min) * Random.Shared.NextSingle();

    public float GetClamped(float value) => Math.Clamp(value, Min, Max);
}
