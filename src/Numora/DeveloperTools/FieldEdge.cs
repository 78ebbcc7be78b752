/*
 * Compares the field's editing state on each late update and swaps the border only when it has
 * changed; the node needs a PartView.
 */
using Engine.Scene;
using Engine.Widgets;
using Numora.Look.Widgets;

namespace Numora.DeveloperTools;

/// <summary>Shows in which field one is typing.</summary>
internal sealed class FieldEdge(InputField field) : Component
{
    private bool _isInUse;

    protected override void OnLateUpdate()
    {
        if (_isInUse == field.IsEditing)
            return;
        _isInUse = field.IsEditing;
        Node.Get<PartView>()!.Part = ToolWidgets.Field(_isInUse);
    }
}
