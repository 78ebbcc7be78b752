namespace Engine.Drawing.Particles;

/// <summary>Two bounds between which a value is drawn; one number stands for itself.</summary>
public readonly record struct ValueRange(float Min, float Max)
{
    public static implicit operator ValueRange(float value) => new(value, value);

    internal float Pick(Random random) => Min + (Max - Min) * random.NextSingle();
}
