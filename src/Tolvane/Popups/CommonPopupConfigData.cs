namespace Tolvane.Popups;

/// <summary>
/// The game's table of popups that open by themselves. Remote rules name requirements by method: every method "bool
/// M()" of the concrete class can be one.
/// </summary>
public abstract class CommonPopupConfigData
{
    public virtual string OverridesRuntimeKey => "common_popup_overrides_v2";

    /// <summary>The most popups that one pass opens.</summary>
    public virtual int MaxNumberOfBackToBackPopups => 1;

    /// <summary>
    /// Each location's candidates, the most urgent first. Made once: remote rules change the lists in place.
    /// </summary>
    public abstract Dictionary<PopupLocation, List<PopupEntry>> GetPopupsConfig();
}
