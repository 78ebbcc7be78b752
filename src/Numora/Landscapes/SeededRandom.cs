namespace Numora.Landscapes;

/// <summary>Gives the same row of numbers for a seed on every machine and runtime.</summary>
internal sealed class SeededRandom(uint seed)
{
    private uint _state = seed;

    /// <summary>From 0 up to, but not including, 1.</summary>
    public double Next()
    {
        unchecked
        {
            _state += 0x6D2B79F5;
            var t = _state;
            t = (t ^ (t >> 15)) * (t | 1);
            t ^= t + ((t ^ (t >> 7)) * (t | 61));
            return (t ^ (t >> 14)) / 4294967296.0;
        }
    }

    public double Between(double low, double high) => low + (high - low) * Next();

    /// <summary>A whole number, both ends included.</summary>
    public int Whole(int low, int high) => (int)Math.Floor(Between(low, high + 1));

    public T Pick<T>(IReadOnlyList<T> items) => items[(int)(Next() * items.Count)];

    /// <summary>Runs with another row of numbers; afterwards this one goes on as if nothing had been drawn.</summary>
    public void Aside(uint seed, Action draw)
    {
        var kept = _state;
        _state = seed;
        draw();
        _state = kept;
    }

    /// <summary>-1 or 1.</summary>
    public int Side() => Next() < 0.5 ? -1 : 1;
}
