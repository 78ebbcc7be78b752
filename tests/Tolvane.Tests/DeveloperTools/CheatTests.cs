/*
 * Checks which labels Cheat.Of finds on a panel and in which order. The nested Panel has one empty
 * method for each kind of widget and inherits the common operations, which must follow its own.
 */
using Tolvane.DeveloperTools;

namespace Tolvane.Tests.DeveloperTools;

public sealed class CheatTests
{
    [Fact]
    public void A_panel_offers_its_own_operations_as_they_are_written_and_then_the_common_ones()
    {
        var labels = Cheat.Of(typeof(Panel)).Select(cheat => cheat.Label).ToList();

        // B comes before A because it is declared first, not by name. A has no label of its own
        // and shows its method's name.
        Assert.Equal(["Second letter", nameof(Panel.A), "Three", "Choose", "On"], labels[..5]);
        Assert.Equal(
            ["Ads Debugger", "Interstitial Ads", "Runtime Cheats", "Save / Load", "Change Time", "Restart App", "Delete Game Data"],
            labels[5..]);
    }

    private sealed class Panel : CommonCheatsPopup
    {
        [CheatButton("Second letter")]
        public void B()
        {
        }

        [CheatButton]
        public void A()
        {
        }

        [CheatButton("Three", InputCount = 5)]
        public void Inputs(string a, string b, string c)
        {
        }

        [CheatButton("Choose", WidgetType = CheatWidgetType.Dropdown, InputCount = 1)]
        public void Choice(int option, string text)
        {
        }

        [CheatButton("On", WidgetType = CheatWidgetType.Toggle)]
        public void Toggle(bool isOn)
        {
        }
    }
}
