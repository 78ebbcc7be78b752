using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>The screen of a tab beside the home screen: Escape leads home.</summary>
internal abstract class TabScreen : ZumScreen
{
    protected override bool GoBack()
    {
        HomeDoor.Open();
        return true;
    }
}
