using Tolvane.Screens;

namespace Numora.Daily;

internal sealed class DlrPopupData : ZumScreenData
{
    /// <summary>It opened by itself.</summary>
    public bool AutoPopup { get; init; }

    /// <summary>The button that leads to it wore its badge.</summary>
    public bool JewelActive { get; init; }
}
