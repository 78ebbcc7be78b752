/*
 * Gives the library a table with an empty list for each popup location.
 */
using Numora.Popups;
using Tolvane.Popups;

namespace Numora.Boot;

/// <summary>The popups that open by themselves. None yet.</summary>
internal sealed class NumoraPopupConfigData : CommonPopupConfigData
{
    /// <summary>
    /// Each location has a list of its own, so an entry added to one does not show up in another. A
    /// location listed twice would throw here.
    /// </summary>
    private readonly Dictionary<PopupLocation, List<PopupEntry>> _table =
        NumoraPopupLocation.All.ToDictionary(location => location, _ => new List<PopupEntry>());

    public override Dictionary<PopupLocation, List<PopupEntry>> GetPopupsConfig() => _table;
}
