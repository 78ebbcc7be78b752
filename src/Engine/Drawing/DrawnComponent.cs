using Engine.Running;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Base of everything that decides how a picture looks: a changed property draws anew, an equal one does nothing.</summary>
public abstract class DrawnComponent : Component
{
    /// <summary>Grows with every change that has to be drawn.</summary>
    internal int Version { get; private set; }

    /// <summary>The picture has changed: draw it again in this frame.</summary>
    public void Redraw()
    {
        Version++;
        Part<Stage>.Current?.RequestDraw();
    }

    /// <summary>Stores a value and draws anew where it differs.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (Change(ref field, value))
            Redraw();
    }
}
