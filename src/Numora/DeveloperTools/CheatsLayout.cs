using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.DeveloperTools;
using Tolvane.Screens;

namespace Numora.DeveloperTools;

/// <summary>The makers' popups.</summary>
internal static class CheatsLayout
{
    public static ITemplate Template => ScreenTemplate.Of<CheatsPopup>((popup, background, content) =>
    {
        popup.Widgets = ToolWidgets.For(ToolPage.Build(popup, background, content, "Cheats"), content);
        ToolPage.AddToHead(content, "Haptics", popup.OnHapticsClicked);
    });

    public static ITemplate ChangeTime => ScreenTemplate.Of<ChangeTimeCheatPopup>((popup, background, content) =>
    {
        var list = ToolPage.Build(popup, background, content, "Change Time");
        var widgets = ToolWidgets.For(list, content);
        popup.CurrentTimeText = ToolWidgets.Line(list);
        popup.TimeOffsetText = ToolWidgets.Line(list);
        foreach (var unit in ChangeTimeCheatPopup.Units)
        {
            var row = widgets.CreateRow(unit.Name);
            var count = widgets.AddInputField(row, unit.Name);
            widgets.AddButton(row, "Add", () => popup.Try(() => popup.Move(unit, count.Text, 1)));
            widgets.AddButton(row, "Deduct", () => popup.Try(() => popup.Move(unit, count.Text, -1)));
        }

        widgets.AddButton(list, "Reset", () => popup.Try(popup.ResetBtn));
    });
}
