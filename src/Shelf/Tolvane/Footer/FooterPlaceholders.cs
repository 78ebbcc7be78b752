/*
 * Pairs four footer tabs with four handlers that differ only in the number they pass to their
 * base. Each tab gives its handler to the base constructor. The handler offers no screens and logs
 * an error when clicked.
 */
using Tolvane.Common;

namespace Tolvane.Footer;

/// <summary>Stand in for tabs whose features do not exist yet: a click only reports that nobody has taken its place.</summary>
public sealed class FooterFeature1() : FooterPlaceholder(new FooterFeatureHandler1())
{
    public bool IsFeatureUnlocked => true;
}

public sealed class FooterFeature2() : FooterPlaceholder(new FooterFeatureHandler2());

public sealed class FooterFeature3() : FooterPlaceholder(new FooterFeatureHandler3());

public sealed class FooterFeature4() : FooterPlaceholder(new FooterFeatureHandler4())
{
    public bool IsFeatureUnlocked => true;
}

public sealed class FooterFeatureHandler1() : FooterPlaceholderHandler(1);

public sealed class FooterFeatureHandler2() : FooterPlaceholderHandler(2);

public sealed class FooterFeatureHandler3() : FooterPlaceholderHandler(3);

public sealed class FooterFeatureHandler4() : FooterPlaceholderHandler(4);

public abstract class FooterPlaceholder(IFooterFeatureHandler handler) : IFooterFeature
{
    /// <summary>
    /// Starts as the handler from the constructor but can be replaced, so it need not keep matching
    /// the tab's class.
    /// </summary>
    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = handler;
}

public abstract class FooterPlaceholderHandler(int number) : IFooterFeatureHandler
{
    /// <summary>
    /// The number also goes into the click message: 3 gives "FF3" here and "Clicked Feature 3"
    /// there.
    /// </summary>
    public string FeatureLabel => $"FF{number}";

    public IReadOnlyList<Type> FooterScreens => [];

    public void OnFooterClicked() => Dudodu.LogError($"Clicked Feature {number}");
}
