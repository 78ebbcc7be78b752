using System.Globalization;
using Tolvane.Common;

namespace Tolvane.Localisation;

public static partial class LocalizationManager
{
    /// <summary>As <see cref="Localize(string)"/>, with the arguments put in for {0}, {1} and so on.</summary>
    public static string Localize(string key, params object[] args)
    {
        var text = Localize(key);
        if (args.Length == 0)
            return text;

        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException exception) when (text != key)
        {
            // A slip in one translation must not take a screen down.
            Dudodu.LogException(exception);
            return string.Format(CultureInfo.InvariantCulture, key, args);
        }
    }

    /// <summary>The key that counts so many things in the present language: French says "0 jour".</summary>
    public static string KeyFor(int count, string one, string many) =>
        count == 1 || (count == 0 && Language == "French") ? one : many;

    /// <summary>A number in its English form, with the decimal sign of the present language.</summary>
    public static string LocalizeNumber(string number) => number.Replace(".", Localize("."));

    /// <inheritdoc cref="LocalizeNumber"/>
    public static string LocalizePercentage(string number) => Localize("{0}%", LocalizeNumber(number));
}
