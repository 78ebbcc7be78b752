using System.Numerics;
using Engine.Hosting;
using Engine.Scene;

namespace Numora.Tutorial;

/// <summary>Stays over a place of the board when the window changes: cells and tiles may then stand elsewhere.</summary>
internal sealed class OnBoard : Component
{
    private Node _carrier = null!;
    private Vector3 _place;
    private Vector3 _offset;

    /// <param name="part">Lies on another layer than the board.</param>
    /// <param name="target">A cell or tile. Only where it lies now counts.</param>
    /// <param name="offset">From its middle, on the stage.</param>
    public static void Keep(Node part, Node target, Vector3 offset = default) => part.Add<OnBoard>(on =>
    {
        (on._carrier, on._place, on._offset) = (target.Parent!, target.Rect.LocalPosition, offset);
        on.Place();
    });

    protected override void OnEnabled() => GameHost.Require().Stage.Resized += Place;

    protected override void OnDisabled() => GameHost.Require().Stage.Resized -= Place;

    private void Place()
    {
        if (_carrier.Alive())
            Node.Rect.Position = _carrier.Rect.LocalToWorld(_place) + _offset;
    }
}
