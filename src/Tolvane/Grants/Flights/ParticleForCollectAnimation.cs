using Engine.Drawing;
using Engine.Scene;

namespace Tolvane.Grants.Flights;

/// <summary>A small picture that flies to a counter.</summary>
public class ParticleForCollectAnimation : Component, IDisposable
{
    public required Image Image { get; init; }

    public Rect2D Rect => Node.Rect;

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
