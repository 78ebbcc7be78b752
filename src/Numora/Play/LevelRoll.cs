using Tolvane.Common;

namespace Numora.Play;

/// <summary>
/// Chances that fall the same way for a level on every device and at every start. They follow from a text that names the
/// level.
/// </summary>
internal static class LevelRoll
{
    public static Random For(string text) => new(SeedOf(text));

    public static int SeedOf(string text) => StableHash.Of(text);
}
