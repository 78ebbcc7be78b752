using Engine.Scene;

namespace Engine.Layout;

/// <summary>Base of everything that takes part in layout: a changed property lays out anew, an equal one does nothing.</summary>
public abstract class LayoutComponent : Component
{
    protected void SetProperty<T>(ref T field, T value)
    {
        if (Change(ref field, value))
            LayoutManager.MarkDirty(Node);
    }

    private protected override void OnEnabledChanged() => LayoutManager.MarkDirty(Node);
}
