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
    Fill = 128,
    Value = 256,
    Volume = 512,
}

/// <summary>Who writes what at present.</summary>
internal sealed class PropertyClaims
{
    private readonly List<(object Target, MovedProperties What, Movement By)> _claims = [];

    public void Take(object target, MovedProperties what, Movement by)
    {
        for (var i = _claims.Count - 1; i >= 0; i--)
        {
            var (other, overlap, loser) = _claims[i];
            if (other != target || (overlap & what) == 0 || loser == by)
                continue;

            _claims.RemoveAt(i);
            loser.Lose();
        }

        _claims.Add((target, what, by));
    }

    public void Drop(Movement by)
    {
        for (var i = _claims.Count - 1; i >= 0; i--)
            if (_claims[i].By == by)
                _claims.RemoveAt(i);
    }

    public void Clear() => _claims.Clear();
}
