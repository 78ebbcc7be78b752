using Engine.Running;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>
/// Fades a subtree and governs its input. A disabled group has no effect at all, whatever its values are.
/// </summary>
public sealed class CanvasGroup : Component
{
    public float Alpha
    {
        get;
        set
        {
            var alpha = Math.Clamp(value, 0, 1);
            if (field == alpha)
                return;

            field = alpha;
            Part<Stage>.Current?.RequestDraw();
        }
    } = 1;

    /// <summary>When false, buttons below ignore clicks, but still catch them, and look disabled.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (Change(ref field, value))
                TellBelow(Node);
        }
    } = true;

    /// <summary>When false, the pointer passes through the subtree.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>When true, groups further up do not count here.</summary>
    public bool IgnoreParentGroups { get; set; }

    /// <summary>When false, what ignores clicks keeps its look: for a screen that is leaving.</summary>
    public bool ShowsDisabled { get; set; } = true;

    /// <summary>Whether all groups that govern the node allow clicks.</summary>
    public static bool AllowsInput(Node? node) => !IsHeldOff(node, static _ => true);

    /// <summary>Whether a group makes the node look disabled.</summary>
    public static bool LooksDisabled(Node? node) => IsHeldOff(node, static group => group.ShowsDisabled);

    private protected override void OnEnabledChanged()
    {
        Part<Stage>.Current?.RequestDraw();
        if (!Interactable)
            TellBelow(Node);
    }

    private static bool IsHeldOff(Node? node, Func<CanvasGroup, bool> counts)
    {
        for (; node != null; node = node.Parent)
        {
            if (node.Get<CanvasGroup>() is not { Enabled: true } group)
                continue;
            if (!group.Interactable && counts(group))
                return true;
            if (group.IgnoreParentGroups)
                return false;
        }

        return false;
    }

    private static void TellBelow(Node? node)
    {
        if (node is not { ActiveInHierarchy: true })
            return;

        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is IGroupMember member)
                node.Components[i].Guard(member.OnGroupChanged);
        for (var i = 0; i < node.ChildCount; i++)
            TellBelow(node.Children[i]);
    }
}

/// <summary>Shows whether the canvas groups above allow clicks.</summary>
public interface IGroupMember
{
    void OnGroupChanged();
}
