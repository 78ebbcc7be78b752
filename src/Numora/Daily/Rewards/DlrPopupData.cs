using Tolvane.Screens;

namespace Numora.Daily;

/// <param name="isJewelActive">Asked at each opening: popups that open by themselves keep their data for the whole run.</param>
internal sealed class DlrPopupData(Func<bool> isJewelActive) : ZumScreenData
{
    /// <summary>It opened by itself.</summary>
    public bool AutoPopup { get; init; }

    /// <summary>The button that leads to it wears its badge.</summary>
    public bool JewelActive => isJewelActive();
}
