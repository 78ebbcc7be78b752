using System.Numerics;
using Engine.Hosting;
using Engine.Scene;
using Numora.Board;
using Tolvane.Sequences.Hands;

namespace Numora.Tutorial;

/// <summary>Shows again and again how a tile gets into its cell, also in a window that changes its size.</summary>
internal sealed class FtueDragHint : Component
{
    private DragHandAnim _hand = null!;
    private FtueHand _circles = null!;
    private InputCellView _cell = null!;
    private Node _tray = null!;
    private Vector3 _homeInTray;

    /// <summary>Where the tile belongs while it is in no cell, on the stage.</summary>
    public Vector3 Home => _tray.Rect.LocalToWorld(_homeInTray);

    public static FtueDragHint Make(Node overlay, DraggableTileView tile, InputCellView cell)
    {
        var circles = FtueHandLayout.MakeCircles(overlay, tile.Node.Rect.Position);
        var hand = FtueHandLayout.Dragging(overlay);
        hand.Pressed += circles.PlayParticleSystem;
        return hand.Node.Add<FtueDragHint>(hint =>
        {
            (hint._hand, hint._circles, hint._cell) = (hand, circles, cell);
            (hint._tray, hint._homeInTray) = (tile.Node.Parent!, tile.Node.Rect.LocalPosition);
        });
    }

    /// <param name="delay">Seconds until the hand appears.</param>
    public void Play(float delay)
    {
        Node.SetActive(true);
        _circles.Node.Rect.Position = Home;
        _hand.PlayDragAnim(Home + FtueHandLayout.Offset, _cell.Node.Rect.Position + FtueHandLayout.Offset, delay);
    }

    /// <summary>The player has understood, or tries to.</summary>
    public void Hide() => Node.SetActive(false);

    protected override void OnEnabled() => GameHost.Require().Stage.Resized += PlayAnew;

    protected override void OnDisabled() => GameHost.Require().Stage.Resized -= PlayAnew;

    protected override void OnDestroyed()
    {
        _circles.DestroyNode();
    }

    private void PlayAnew() => Play(0);
}
