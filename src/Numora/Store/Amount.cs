using System.Globalization;
using Tolvane.Localisation;

namespace Numora.Store;

/// <summary>A large number as the player's language groups it. As an argument of a text it follows the language.</summary>
internal readonly record struct Amount(int Value)
{
    private const int Group = 1000;

    public override string ToString() => Value < Group
        ? Value.ToString(CultureInfo.InvariantCulture)
        : LocalizationManager.Localize("{0},{1}", Value / Group, (Value % Group).ToString("000", CultureInfo.InvariantCulture));
}
