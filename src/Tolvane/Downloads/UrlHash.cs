namespace Tolvane.Downloads;

/// <summary>The number under which an address is recorded. Stored records rely on it, so it never changes.</summary>
internal static class UrlHash
{
    private const int Seed = 5381;
    private const int Mix = 1566083941;

    public static int Of(string url)
    {
        unchecked
        {
            var (even, odd) = (Seed, Seed);
            for (var i = 0; i < url.Length && url[i] != '\0'; i++)
            {
                if (i % 2 == 0)
                    even = (even * 33) ^ url[i];
                else
                    odd = (odd * 33) ^ url[i];
            }

            return even + (odd * Mix);
        }
    }
}
