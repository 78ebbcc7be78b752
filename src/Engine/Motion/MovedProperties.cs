namespace Engine.Motion;

/// <summary>What a movement writes; of two that overlap on one object, the one that starts later wins.</summary>
[Flags]
internal enum MovedProperties
{
    None = 0,
    X = 1,
    Y = 2,
    Scale = 4,
    Rotation = 8,
    Size = 16,
    Alpha = 32,
    Tint = 64,
    Colour = Alpha | Tint,
    Value = 128,
    Volume = 256,
}
