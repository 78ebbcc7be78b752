using Tolvane.Screens;

namespace Numora.Quests;

internal sealed class VureRivuroPopupData : ZumScreenData
{
    /// <summary>It opened by itself.</summary>
    public bool AutoPopup { get; init; }

    /// <summary>The button that leads to it wears its badge.</summary>
    public bool JewelActive { get; init; }
}
