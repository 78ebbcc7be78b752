/*
 * Lays out the popup that edits the remote configuration. Template builds the page and the action
 * buttons, then gives the popup a parent node and a template from which it can make entries.
 * MakeEntry builds the card of one key and carries a further template, MakeValue, for the value
 * rows inside it. A restart notice is built along with the page but stays hidden.
 */
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.DeveloperTools;
using Tolvane.Screens;

namespace Numora.DeveloperTools;

/// <summary>The entries of the remote configuration one below the other; a changed one has a honey border.</summary>
internal static class RuntimeCheatsLayout
{
    private const float Padding = 20;

    public static ITemplate Template => ScreenTemplate.Of<RuntimeCheatsPopup>((popup, background, content) =>
    {
        var list = ToolPage.Build(popup, background, content, "Runtime Cheats");
        var widgets = ToolWidgets.For(list, content);
        var row = widgets.CreateRow("Actions");
        widgets.AddButton(row, "Save", () => popup.Try(popup.OnSaveClicked));
        widgets.AddButton(row, "Clear", () => popup.Try(popup.ClearCheatsData));
        // Entries share the list with the Actions row, which is already there and so stays above
        // them.
        popup.ElementParent = list;
        popup.ElementTemplate = new Template<RuntimeCheatsPopupElement>(() => MakeEntry(widgets));
        // Built after the list, so that the notice covers it when shown.
        BuildRestart(popup, content);
    });

    private static RuntimeCheatsPopupElement MakeEntry(CheatWidgets widgets)
    {
        var node = new Node("Entry");
        // The height of 0 is only a start: the SizeFitter below takes it from the rows, while the
        // width is left alone.
        node.Rect.Top(0, 0, CheatWidgets.RowWidth, 0);
        var card = Surfaces.On(node, Card(isChanged: false));
        node.Add<VerticalGroup>(group =>
        {
            group.Padding = new Margins(Padding);
            group.Spacing = CheatWidgets.RowSpacing;
            group.ControlWidth = group.ExpandWidth = true;
        });
        node.Add<SizeFitter>(fitter => fitter.FitWidth = false);
        // A copy that aims at this entry: rows made through inner land in the card, while widgets
        // still adds to the list.
        var inner = widgets with { Container = node };
        var head = inner.CreateRow("Key");
        var key = ToolWidgets.Line(head, 44);
        // The press does nothing by itself; the element receives the button as ResetButton.
        var reset = inner.AddButton(head, "Reset", () => { });
        // Mark replaces the whole part of the card, so the border goes from 4 to 8 for a changed
        // entry and back again.
        return node.Add(new RuntimeCheatsPopupElement
        {
            RuntimeKeyText = key,
            ResetButton = reset,
            KeyValueTemplate = new Template<RuntimeCheatsKeyValue>(() => MakeValue(inner)),
            Mark = isChanged => card.Part = Card(isChanged),
        });
    }

    private static RuntimeCheatsKeyValue MakeValue(CheatWidgets widgets)
    {
        var row = widgets.CreateRow("Value");
        // The text sits inside a holder, and it is this holder that the row lays out, hence the
        // parent below.
        var key = ToolWidgets.Line(row, 30);
        // Names are longer than most values.
        key.Node.Parent!.Add<LayoutElement>(element => element.FlexibleWidth = 2);
        return row.Add(new RuntimeCheatsKeyValue
        {
            KeyText = key,
            ValueText = widgets.AddInputField(row, null),
            TextColors = new RuntimeCheatsKeyTextColors(Theme.Style.Colour.HoneyDeep, Theme.Style.Colour.Ink),
        });
    }

    private static void BuildRestart(RuntimeCheatsPopup popup, Node content)
    {
        // Fills the content and blocks input, so nothing beneath can be pressed while it is shown.
        // The popup gets both the panel and its text to switch on and fill.
        var panel = popup.RestartGamePanel = Node.Filling("Restart", content);
        panel.Add<InputBlocker>();
        Cards.Dim(panel);
        var plate = new Node("Plate", panel);
        plate.Rect.Centre(0, 0, CheatWidgets.RowWidth, 240);
        Surfaces.On(plate, new FlatPart(Theme.Style.Colour.Plum, 18));
        popup.RestartGameText = Texts.Centred(plate, "", Lettering.Display(56, Theme.Style.Colour.Porcelain), 0, 120, 900).Raw();
        panel.SetActive(false);
    }

    private static FlatPart Card(bool isChanged) => new(SKColors.White, 18)
    {
        Border = isChanged ? new Border(Theme.Style.Colour.Honey, 8) : new Border(new(0xD6, 0xCC, 0xE0), 4),
    };
}
