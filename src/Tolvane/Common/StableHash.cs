namespace Tolvane.Common;

/// <summary>A number for a text, the same on every run and machine. Stored records and seeds rely on it, so it never changes.</summary>
public static class StableHash
{
    private const int Seed = 5381;
    private const int Mix = 1566083941;

    public static int Of(string text)
    {
        unchecked
        {
            var (even, odd) = (Seed, Seed);
            for (var i = 0; i < text.Length && text[i] != '\0'; i++)
            {
                if (i % 2 == 0)
                    even = (even * 33) ^ text[i];
                else
                    odd = (odd * 33) ^ text[i];
            }

            return even + (odd * Mix);
        }
    }
}
