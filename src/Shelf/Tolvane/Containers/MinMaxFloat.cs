namespace Tolvane.Containers;

/// <summary>A range of fractions for draws.</summary>
public readonly record struct MinMaxFloat(float Min, float Max)
{
    public float GetRandom() => Min + (Max - Min) * Random.Shared.NextSingle();

    public float GetClamped(float value) => Math.Clamp(value, Min, Max);
}
