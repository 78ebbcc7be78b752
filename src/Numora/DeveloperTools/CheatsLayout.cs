/*
 * Builds the developer popups in code. A template starts with ToolPage.Build for the common frame,
 * adds rows through ToolWidgets, and hands fields and dropdowns to the popup's properties, from
 * which the popup's handlers read them. Presses that can fail on a bad entry go through popup.Try.
 */
using Engine.Scene;
using Tolvane.DeveloperTools;
using Tolvane.Screens;

namespace Numora.DeveloperTools;

internal static class CheatsLayout
{
    public static ITemplate Template => ScreenTemplate.Of<CheatsPopup>((popup, background, content) =>
    {
        // The popup gets the widget factory instead of finished rows, because its tools are
        // declared by the CheatButton attributes in CheatsPopup.
        popup.Widgets = ToolWidgets.For(ToolPage.Build(popup, background, content, "Cheats"), content);
        ToolPage.AddToHead(content, "Haptics", popup.OnHapticsClicked);
    });

    public static ITemplate ChangeTime => ScreenTemplate.Of<ChangeTimeCheatPopup>((popup, background, content) =>
    {
        var list = ToolPage.Build(popup, background, content, "Change Time");
        var widgets = ToolWidgets.For(list, content);
        popup.CurrentTimeText = ToolWidgets.Line(list);
        popup.TimeOffsetText = ToolWidgets.Line(list);
        // The handlers below keep their own unit and field, since foreach makes a fresh variable
        // per round. The text is read at the press, and the last argument is the direction: 1
        // adds, -1 deducts.
        foreach (var unit in ChangeTimeCheatPopup.Units)
        {
            var row = widgets.CreateRow(unit.Name);
            var count = widgets.AddInputField(row, unit.Name);
            widgets.AddButton(row, "Add", () => popup.Try(() => popup.Move(unit, count.Text, 1)));
            widgets.AddButton(row, "Deduct", () => popup.Try(() => popup.Move(unit, count.Text, -1)));
        }

        widgets.AddButton(list, "Reset", () => popup.Try(popup.ResetBtn));
    });

    public static ITemplate Trophies => ScreenTemplate.Of<AddJigsawBattleModeDataPopup>((popup, background, content) =>
    {
        var widgets = ToolWidgets.For(ToolPage.Build(popup, background, content, "Jigsaw BM Data"), content);
        // Empty for now: ListEvents sets the options once the configuration is loaded.
        popup.JigsawEventDropdown = widgets.AddDropdown(widgets.CreateRow("Event"), []);
        var picture = widgets.CreateRow("Picture");
        popup.JigsawPuzzleInputField = widgets.AddInputField(picture, "Puzzle 1 to 5");
        widgets.AddButton(picture, "Add Jigsaw Data", () => popup.Try(popup.AddJigsawDataBtn));
        var month = widgets.CreateRow("Month");
        // Initialize fills in the months.
        popup.BattleModeMonthDropdown = widgets.AddDropdown(month, []);
        popup.BattleModeYearInputField = widgets.AddInputField(month, "Year");
        var badge = widgets.CreateRow("Badge");
        // The range is only a hint; AddBattleModeDataBtn checks against the value of
        // BattleModeLeague.EternalMaster.
        popup.BattleModeBadgeInputField = widgets.AddInputField(badge, "Badge 0 to 10");
        widgets.AddButton(badge, "Add BattleMode Data", () => popup.Try(popup.AddBattleModeDataBtn));
    });

    public static ITemplate SaveLoad => ScreenTemplate.Of<SaveLoadCheatPopup>((popup, background, content) =>
    {
        var widgets = ToolWidgets.For(ToolPage.Build(popup, background, content, "Save / Load"), content);
        var saving = widgets.CreateRow("Save");
        popup.NameInputField = widgets.AddInputField(saving, "Name");
        widgets.AddButton(saving, "Save", () => popup.Try(popup.OnSaveBtnClick));
        popup.SavedArchivesDropdown = widgets.AddDropdown(widgets.CreateRow("Archives"), []);
        var loading = widgets.CreateRow("Load");
        widgets.AddButton(loading, "Refresh", () => popup.Try(popup.OnRefreshBtnClick));
        widgets.AddButton(loading, "Restore", () => popup.Try(popup.OnRestoreBtnClick));
    });
}
