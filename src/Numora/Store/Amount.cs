using System.Globalization;
using Tolvane.Localisation;

namespace Numora.Store;

/// <summary>A large number as the player's language groups it. As an argument of a text it follows the language.</summary>
internal readonly record struct Amount(int Value)
{
    public override string ToString() =>
        Value.ToString("N0", CultureInfo.InvariantCulture).Replace(",", LocalizationManager.Localize(","), StringComparison.Ordinal);
}
