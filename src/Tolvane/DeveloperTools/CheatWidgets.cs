/*
 * Builds the parts of a cheat panel from templates. CreateRow puts an empty row into the
 * container, and the Add methods place one widget each under the parent they are given, a row or
 * the container itself, then set its text and callback where it has them. Callers keep the
 * returned fields and dropdowns to read their values later.
 */
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Tolvane.DeveloperTools;

/// <summary>The list of a panel and what it is filled with. Every template has one text for its label.</summary>
/// <param name="Container">Places its children one below the other.</param>
public sealed record CheatWidgets(
    Node Container,
    Template<VelkoButton> Button,
    Template<InputField> InputField,
    Template<CommonUiToggle> Toggle,
    Template<Dropdown> Dropdown)
{
    public const float RowWidth = 1000;
    public const float RowHeight = 104;
    public const float RowSpacing = 14;

    /// <summary>Its parts share the width.</summary>
    public Node CreateRow(string label)
    {
        var row = new Node($"{label}_Row");
        row.Rect.Top(0, 0, RowWidth, RowHeight);
        row.Add<HorizontalGroup>(group =>
        {
            group.Spacing = RowSpacing;
            group.ChildAlignment = Alignment.MiddleCentre;
            group.ControlWidth = group.ControlHeight = true;
            group.ExpandWidth = group.ExpandHeight = true;
        });
        row.SetParent(Container);
        return row;
    }

    public VelkoButton AddButton(Node parent, string label, Action pressed)
    {
        var button = Button.Create(parent);
        Write(button.Node, label);
        button.DoOnClick += pressed;
        return button;
    }

    public InputField AddInputField(Node parent, string? placeholder)
    {
        // A null placeholder leaves the template's own hint in place, and a field without a hint
        // node is left as it is.
        var field = InputField.Create(parent);
        if (placeholder != null && field.Placeholder is { } hint)
            Write(hint, placeholder);
        return field;
    }

    public CommonUiToggle AddToggle(Node parent, string label, bool isOn, Action<bool> changed)
    {
        var toggle = Toggle.Create(parent);
        Write(toggle.Node, label);
        // The first state is set before the callback is attached, so showing it cannot run the
        // operation.
        toggle.Initialize(isOn);
        toggle.OnToggle = changed;
        return toggle;
    }

    public Dropdown AddDropdown(Node parent, IReadOnlyList<string> options)
    {
        var dropdown = Dropdown.Create(parent);
        dropdown.Options = options;
        return dropdown;
    }

    /// <summary>
    /// Includes inactive nodes in the search, so a label that is hidden at this moment is found
    /// too.
    /// </summary>
    private static void Write(Node widget, string label) => widget.GetInChildren<VelkoText>(inactive: true)!.Text = label;
}
