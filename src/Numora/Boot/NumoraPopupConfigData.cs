using Tolvane.Popups;

namespace Numora.Boot;

/// <summary>The popups that open by themselves. None yet.</summary>
internal sealed class NumoraPopupConfigData : CommonPopupConfigData
{
    public override Dictionary<PopupLocation, List<PopupEntry>> GetPopupsConfig() => [];
}
