using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvane.Common;

public static partial class CommonUtil
{
    /// <summary>Without the lower-case l, which reads like a one.</summary>
    private const string IdentifierLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz0123456789";

    public static string RandomString(int length) => Random.Shared.GetString(IdentifierLetters, length);

    /// <summary>A whole address of the web whose answers nobody can change on the way.</summary>
    public static bool IsSecureAddress(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps;

    public static string MinifyStringByLength(string? str, int len) =>
        string.IsNullOrEmpty(str) ? "" : str[..Math.Min(len, str.Length)];

    /// <summary>A name that can serve as a resource: lower-case letters, digits and "_" only.</summary>
    public static string SanitizeDrawableName(string? name)
    {
        var clean = NotAllowedInDrawables().Replace((name ?? "").ToLowerInvariant(), "_").Trim('_');
        return clean.Length == 0 ? "image" : clean;
    }

    public static double ConvertDecimalToDouble(decimal value, CultureInfo? culture = null)
    {
        culture ??= CultureInfo.InvariantCulture;
        return double.Parse(value.ToString(culture), culture);
    }

    public static float ConvertDoubleToFloat(double value, CultureInfo? culture = null)
    {
        culture ??= CultureInfo.InvariantCulture;
        return float.Parse(value.ToString(culture), culture);
    }

    /// <summary>The price that ends a product identifier: "x.y.4_99" costs 4.99. Reports and answers 0 without one.</summary>
    public static decimal GetPriceInUSDFromPackageId(string? packageId)
    {
        if (packageId == null)
        {
            Dudodu.LogException("Package ID cannot be null");
            return 0;
        }

        var part = packageId.Split('.')[^1].Replace('_', '.');
        if (decimal.TryParse(part, NumberStyles.Currency, CultureInfo.InvariantCulture, out var price))
            return price;
        Dudodu.LogException($"Could not parse price from: {part} package {packageId}");
        return 0;
    }

    /// <summary>
    /// The price text as it was before a discount: the number is replaced, the currency sign around it stays.
    /// Nothing can be told about a price that was discounted to nothing, so that text stays as it is.
    /// </summary>
    public static string GetOriginalPriceText(decimal localizedPrice, string priceString, float percentageDiscount)
    {
        var first = priceString.AsSpan().IndexOfAnyInRange('0', '9');
        var last = priceString.AsSpan().LastIndexOfAnyInRange('0', '9');
        if (first < 0 || percentageDiscount >= 100)
            return priceString;

        var fullPrice = localizedPrice / (1 - ((decimal)percentageDiscount / 100));
        return string.Create(CultureInfo.InvariantCulture, $"{priceString[..first]}{fullPrice:F2}{priceString[(last + 1)..]}");
    }

    /// <summary>
    /// A store's price text without decimals that are zero, and with a point before the others: "5,00 €" is "5 €". Three
    /// zeros are thousands, and a number that has both signs keeps its own.
    /// </summary>
    public static string LocalizedPriceStringWithoutTrail(string? price) =>
        DecimalComma().Replace(ZeroDecimals().Replace(price ?? "", ""), ".").Trim();

    [GeneratedRegex(@"(?<=\d)[.,]0{1,2}(?=[^\d.,]*$)")]
    private static partial Regex ZeroDecimals();

    [GeneratedRegex(@"(?<=^[^.,]*\d),(?=\d\d[^\d.,]*$)")]
    private static partial Regex DecimalComma();

    [GeneratedRegex("[^0-9a-z_]")]
    private static partial Regex NotAllowedInDrawables();
}
