/*
 * Shows the options of a dropdown as a card on a layer that fills the page and blocks what lies
 * beneath. Open builds the layer, Place finds room for the card, and AddOption makes one button
 * per option. The layer owns all of it, so destroying the layer closes the list, both after a
 * choice and after a press beside the card.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.DeveloperTools;
using Tolvane.UI.Widgets;

namespace Numora.DeveloperTools;

/// <summary>The open list of a dropdown. A press beside it changes nothing.</summary>
internal static class ChoiceList
{
    private const float Most = 900;
    private const float Edge = 8;

    public static void Open(Dropdown dropdown, Node page)
    {
        if (dropdown.Options.Count == 0)
            return;
        var layer = Node.Filling("Choices");
        layer.Add<InputBlocker>();
        Buttons.On(layer).DoOnClick += () => layer.Destroy();
        // Options 2000 high in total give a card of 900 + 2 * 8 = 916, and the rest scrolls.
        var height = Math.Min(dropdown.Options.Count * CheatWidgets.RowHeight, Most) + 2 * Edge;
        var card = new Node("Card", layer);
        Place(card, dropdown.Node.Rect, page.Rect, height);
        Surfaces.On(card, new FlatPart(SKColors.White, 18) { Border = new Border(Theme.Style.Colour.Plum, 4) }, catches: true);
        var window = new Node("Window", card);
        window.Rect.Fill(Edge, Edge, Edge, Edge);
        var list = new Node("List", window);
        list.Rect.TopStrip(0, dropdown.Options.Count * CheatWidgets.RowHeight);
        // The index goes in as a parameter, because a handler made inside this loop would share
        // the variable i and see its final value.
        for (var i = 0; i < dropdown.Options.Count; i++)
            AddOption(list, dropdown, i, layer);
        window.Add<ScrollView>(view => view.Content = list);
        layer.SetParent(page);
    }

    private static void AddOption(Node list, Dropdown dropdown, int index, Node layer)
    {
        var isChosen = index == dropdown.Value;
        var face = new FlatPart(isChosen ? Theme.Style.Tint.PlumOnLight : SKColors.White, 14);
        var option = ToolWidgets.Button(dropdown.Options[index], face);
        option.Label().Colour = Theme.Style.Colour.Ink;
        option.Node.Rect.TopStrip(index * CheatWidgets.RowHeight, CheatWidgets.RowHeight);
        option.DoOnClick += () =>
        {
            // The list is gone before Choose runs, so whatever the choice sets off no longer meets
            // it.
            layer.Destroy();
            dropdown.Choose(index);
        };
        option.Node.SetParent(list);
    }

    /// <summary>Below the dropdown, or above it where that has more room.</summary>
    private static void Place(Node card, Rect2D dropdown, Rect2D page, float height)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        dropdown.GetWorldCorners(corners);
        page.TryWorldToLocal(corners[0].AsVector2(), out var low);
        page.TryWorldToLocal(corners[2].AsVector2(), out var high);
        var half = page.Height / 2;
        // Heights count from the middle of the page. With half = 1000, a dropdown from -700 to
        // -600 and a height of 916, there is 300 below and 1600 above, so the card goes above.
        var isBelow = low.Y + half >= height || low.Y + half >= half - high.Y;
        var y = isBelow ? low.Y - height / 2 : high.Y + height / 2;
        var width = Math.Max(high.X - low.X, 420);
        // Math.Clamp keeps the card on the page and throws if its bounds cross, so the page must
        // be at least as high as the card.
        card.Rect.Centre(low.X + width / 2, Math.Clamp(y, height / 2 - half, half - height / 2), width, height);
    }
}
