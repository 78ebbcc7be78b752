using System.Numerics;
using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Board;

/// <summary>The tray under the tiles. Every slot keeps a socket, so that it stays in balance while it empties.</summary>
internal sealed class RackTray : Component
{
    private const float Foot = 10;
    private const float SocketShare = 0.9f;

    private readonly List<Node> _sockets = [];

    public required Node Tray { get; init; }

    /// <summary>Holds the sockets, below the tiles.</summary>
    public required Node Sockets { get; init; }

    public void Show(BoardLayout layout, int slots)
    {
        Tray.Rect.Centre(0, -Foot / 2, layout.TrayWidth, layout.TrayHeight + Foot);
        while (_sockets.Count < slots)
            _sockets.Add(new Node("Socket", Sockets));
        for (var i = 0; i < _sockets.Count; i++)
            ShowSocket(_sockets[i], layout, i, slots);
    }

    private static void ShowSocket(Node socket, BoardLayout layout, int index, int slots)
    {
        socket.SetActive(index < slots);
        var (place, size) = (layout.Slot(index), layout.TileSize * SocketShare);
        socket.Rect.Place(new Vector2(0.5f, 0.5f), place, new Vector2(size, size));
        (socket.Get<PartView>() ?? Surfaces.On(socket, Parts.Socket(size))).Part = Parts.Socket(size);
    }
}
