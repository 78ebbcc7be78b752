using Engine.Scene;

namespace Engine.Drawing;

/// <summary>
/// Fades a subtree and governs its input. A disabled group has no effect at all, whatever its values are.
/// </summary>
public sealed class CanvasGroup : Component
{
    private float _alpha = 1;
    private bool _interactable = true;

    public float Alpha
    {
        get => _alpha;
        set
        {
            var alpha = Math.Clamp(value, 0, 1);
            if (_alpha == alpha)
                return;

            _alpha = alpha;
            Hosting.GameHost.Current?.RequestDraw();
        }
    }

    /// <summary>When false, buttons below look disabled and ignore clicks, but still catch them.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;

            _interactable = value;
            TellBelow(Node);
        }
    }

    /// <summary>When false, the pointer passes through the subtree.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>When true, groups further up do not count here.</summary>
    public bool IgnoreParentGroups { get; set; }

    /// <summary>Whether all groups that govern the node allow clicks.</summary>
    public static bool AllowsInput(Node? node)
    {
        for (; node != null; node = node.Parent)
        {
            if (node.Get<CanvasGroup>() is not { Enabled: true } group)
                continue;
            if (!group._interactable)
                return false;
            if (group.IgnoreParentGroups)
                return true;
        }

        return true;
    }

    private protected override void OnEnabledChanged()
    {
        Hosting.GameHost.Current?.RequestDraw();
        if (!_interactable)
            TellBelow(Node);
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
