/*
 * Fills the panel with one widget or row for each cheat that Cheat.Of returns, then adds a row for
 * inventory items. Spawn picks the layout from the declaration, and the callbacks it attaches
 * collect the arguments and pass them through Run to the operation. Their order and types have to
 * agree with Cheat's signature check.
 */
using Engine.Scene;
using Engine.Widgets;
using Tolvane.Common;
using Tolvane.Items;

namespace Tolvane.DeveloperTools;

/// <summary>Makes the panel out of its declared operations.</summary>
public abstract partial class CommonCheatsPopup
{
    private bool _cheatsSpawned;

    private void SpawnOnce()
    {
        if (_cheatsSpawned)
            return;
        // GetType gives the concrete panel class, so its own cheats come above those it inherits.
        foreach (var cheat in Cheat.Of(GetType()))
            Spawn(cheat);
        SpawnInventoryCheat();
        _cheatsSpawned = true;
    }

    private void Spawn(Cheat cheat)
    {
        if (cheat.Declaration.WidgetType == CheatWidgetType.Toggle)
            SpawnToggle(cheat);
        else if (cheat.Declaration.WidgetType == CheatWidgetType.Dropdown)
            SpawnDropdownRow(cheat);
        else if (cheat.Declaration.InputCount > 0)
            SpawnInputButton(cheat);
        else
            Widgets.AddButton(Widgets.Container, cheat.Label, () => Run(cheat));
    }

    private void SpawnInputButton(Cheat cheat)
    {
        var row = Widgets.CreateRow(cheat.Label);
        var fields = SpawnInputFields(row, cheat.Declaration);
        // The fields are read inside the callback, so the operation gets what stands there at the
        // press, not at spawning.
        Widgets.AddButton(row, cheat.Label, () => Run(cheat, [.. TextsOf(fields)]));
    }

    private void SpawnDropdownRow(Cheat cheat)
    {
        var row = Widgets.CreateRow(cheat.Label);
        var dropdown = Widgets.AddDropdown(row, cheat.Declaration.DropdownOptions);
        var fields = SpawnInputFields(row, cheat.Declaration);
        // The index goes first, then the texts: the second option with "5" typed beside it arrives
        // as (1, "5").
        Widgets.AddButton(row, cheat.Label, () => Run(cheat, [dropdown.Value, .. TextsOf(fields)]));
    }

    /// <summary>
    /// Starts switched off where the getter is missing or does not fit.
    /// </summary>
    private void SpawnToggle(Cheat cheat) => Widgets.AddToggle(
        Widgets.CreateRow(cheat.Label), cheat.Label, cheat.GetInitialState(this) ?? false, isOn => Run(cheat, isOn));

    /// <summary>
    /// With InputCount 3 and one label, the second and third field get null and keep the template's
    /// hint.
    /// </summary>
    private List<InputField> SpawnInputFields(Node row, CheatButtonAttribute declaration) =>
        [.. Enumerable.Range(0, declaration.InputCount).Select(i => Widgets.AddInputField(row, declaration.InputLabels.ElementAtOrDefault(i)))];

    private void SpawnInventoryCheat()
    {
        // One list serves both as the options and for the lookup at the press, so the chosen index
        // fits the name even if more items are registered later.
        var items = InventoryItemEnum.All.Keys.ToList();
        if (items.Count == 0)
        {
            Dudodu.LogWarning("[CommonCheatsPopup] No InventoryItemEnum values registered. Skipping inventory cheat.");
            return;
        }

        var row = Widgets.CreateRow("Any Inventory");
        var dropdown = Widgets.AddDropdown(row, items);
        var quantity = Widgets.AddInputField(row, "Qty");
        // Keeps out signs and letters, but the field can still be empty, so the text is checked
        // again at the press.
        quantity.Accepts = char.IsAsciiDigit;
        Widgets.AddButton(row, "Add Inventory", () => Try(() => OnAddInventoryCheat(items[dropdown.Value], quantity.Text)));
    }

    private void OnAddInventoryCheat(string name, string quantity)
    {
        var count = Entry.WholeNumber(quantity, name, least: 1);
        AddToInventory(InventoryItemEnum.GetEnumValue(name), count);
    }

    private void Run(Cheat cheat, params object[] arguments) => Try(() => cheat.Run(this, arguments));

    private static IEnumerable<string> TextsOf(IEnumerable<InputField> fields) => fields.Select(field => field.Text);
}
