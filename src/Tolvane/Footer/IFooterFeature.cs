namespace Tolvane.Footer;

/// <summary>A feature, usually a manager, that owns a tab of the footer.</summary>
public interface IFooterFeature
{
    IFooterFeatureHandler FooterFeatureHandler { get; set; }
}

/// <summary>What a tab is called, which screens belong to it, and what a click does.</summary>
public interface IFooterFeatureHandler
{
    string FeatureLabel { get; }

    /// <summary>The first tab that lists a screen owns it.</summary>
    IReadOnlyList<Type> FooterScreens { get; }

    /// <summary>Opens the tab's screen.</summary>
    void OnFooterClicked();

    /// <summary>Opens the tab's screen at the first showing of the bar.</summary>
    Task OnLoadAsHomeScreen() => Task.CompletedTask;

    /// <summary>When false, a click selects nothing and <see cref="AlternativeNavigationOnClick"/> runs.</summary>
    bool ChangeNavigationOnClick() => true;

    void AlternativeNavigationOnClick()
    {
    }

    bool IsFeatureUnlocked() => false;

    bool IsFeatureAvailable() => true;

    bool ShouldShowJewelNotif() => false;
}
