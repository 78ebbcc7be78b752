using Engine.Scene;

namespace Engine.Drawing;

/// <summary>
/// Fades a subtree and governs its input. A disabled group has no effect at all, whatever its values are.
/// </summary>
public sealed class CanvasGroup : Component
{
    private float _alpha = 1;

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
    public bool Interactable { get; set; } = true;

    /// <summary>When false, the pointer passes through the subtree.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>When true, groups further up do not count here.</summary>
    public bool IgnoreParentGroups { get; set; }

    private protected override void OnEnabledChanged() => Hosting.GameHost.Current?.RequestDraw();
}
