namespace Numora.Play;

/// <summary>
/// Chances that fall the same way for a level on every device and at every start. They follow from a text that names the
/// level.
/// </summary>
internal static class LevelRoll
{
    private const int Start = 5381;
    private const int Mixer = 1566083941;

    public static Random For(string text) => new(SeedOf(text));

    public static int SeedOf(string text)
    {
        unchecked
        {
            var (even, odd) = (Start, Start);
            for (var i = 0; i < text.Length; i += 2)
            {
                even = (even * 33) ^ text[i];
                if (i + 1 < text.Length)
                    odd = (odd * 33) ^ text[i + 1];
            }

            return even + odd * Mixer;
        }
    }
}
