using System.Numerics;
using Engine.Running;

namespace Engine.Scene;

/// <summary>
/// The canvas and the scenes on it. Its size is in canvas units: the window is scaled so that the reference rectangle
/// fits, and the longer side shows more, up to a shape of 3:4; in wider windows the canvas stands in the middle. With a
/// wide reference, windows of its shape and wider ones have a canvas of that height instead. World positions have their
/// origin at the lower left corner of the canvas.
/// </summary>
public sealed class Stage
{
    private const float WidestShape = 3 / 4f;
    private const float WidestWideShape = 3440 / 1440f;
    private const float FrameMargin = 60;
    private const float WidestFrame = 2320;

    private readonly List<SceneRoot> _scenes = [];
    private readonly List<(Node Node, double Due)> _leaving = [];

    public Stage()
    {
        Root.Rect.AnchorMin = Root.Rect.AnchorMax = Root.Rect.Pivot = Vector2.Zero;
        Root.ActivateRoot();
        Refresh();
    }

    /// <summary>The canvas has become wide, or tall again. Told before <see cref="Resized"/>.</summary>
    public event Action? Reshaped;

    /// <summary>The canvas has another size now.</summary>
    public event Action? Resized;

    public Node Root { get; } = new("Stage") { IsStageRoot = true };

    /// <summary>The whole canvas, in canvas units.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Pixels for one canvas unit.</summary>
    public float PixelScale { get; private set; }

    /// <summary>Width of the window's strips left and right of the canvas, in canvas units.</summary>
    public float Sides { get; private set; }

    /// <summary>The drawing surface in pixels.</summary>
    public Vector2 PixelSize
    {
        get;
        set
        {
            field = Vector2.Max(value, Vector2.One);
            Refresh();
        }
    } = new(1179, 2556);

    /// <summary>The size that always fits on the canvas.</summary>
    public Vector2 Reference
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = new(1179, 2556);

    /// <summary>The smallest canvas of a wide window. Without it every window has the tall one.</summary>
    public Vector2? WideReference
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Parts with a second place stand there.</summary>
    public bool IsWide { get; private set; }

    /// <summary>Width of the room in the canvas' middle where the content of a wide window stands.</summary>
    public float Frame => Math.Min(Size.X - 2 * FrameMargin, WidestFrame);

    /// <summary>Margins that a notch or bar takes: left, top, right, bottom, in canvas units.</summary>
    public Vector4 SafeInsets { get; set; }

    public IReadOnlyList<SceneRoot> Scenes => _scenes;

    internal bool IsDrawRequested { get; set; } = true;

    /// <summary>Where new root objects go.</summary>
    public SceneRoot? ActiveScene { get; private set; }

    /// <summary>Adds a scene over the present ones.</summary>
    public SceneRoot AddScene(string name, bool persistent = false)
    {
        var scene = new SceneRoot(name, Node.Filling(name, Root), persistent);
        _scenes.Add(scene);
        ActiveScene ??= scene;
        return scene;
    }

    /// <summary>The place on the canvas of a pixel, counted from the window's upper left corner.</summary>
    public Vector2 FromPixel(Vector2 pixel) => new(pixel.X / PixelScale - Sides, Size.Y - pixel.Y / PixelScale);

    /// <summary>The pixel that shows a place of the canvas.</summary>
    public Vector2 ToPixel(Vector2 position) => new Vector2(position.X + Sides, Size.Y - position.Y) * PixelScale;

    /// <summary>Something visible has changed: the next frame draws.</summary>
    public void RequestDraw() => IsDrawRequested = true;

    public void SetActiveScene(SceneRoot scene) => ActiveScene = scene;

    public void Unload(SceneRoot scene)
    {
        _scenes.Remove(scene);
        scene.Node.Destroy();
        if (ActiveScene == scene)
            ActiveScene = _scenes.LastOrDefault();
    }

    /// <summary>The first component of the type in any loaded scene.</summary>
    public T? FindAnywhere<T>(bool inactive = false) where T : class => Root.GetInChildren<T>(inactive);

    /// <summary>The first active node with the tag.</summary>
    public Node? FindByTag(string tag) => FindByTag(Root, tag);

    internal void DestroyLater(Node node, double due) => _leaving.Add((node, due));

    /// <summary>Seconds until the next of them is due.</summary>
    internal double LeftToDestroy(double now)
    {
        var left = double.PositiveInfinity;
        foreach (var (_, due) in _leaving)
            left = Math.Min(left, due - now);
        return left;
    }

    internal void DestroyDue(double now)
    {
        for (var i = _leaving.Count - 1; i >= 0; i--)
        {
            if (_leaving[i].Due > now)
                continue;

            var node = _leaving[i].Node;
            _leaving.RemoveAt(i);
            node.DestroyNow();
        }
    }

    internal void Clear(bool includingPersistent)
    {
        _leaving.Clear();
        foreach (var scene in _scenes.ToArray())
            if (includingPersistent || !scene.Persistent)
                Unload(scene);
    }

    private static Node? FindByTag(Node node, string tag)
    {
        if (!node.ActiveInHierarchy)
            return null;
        if (node.Tag == tag)
            return node;

        foreach (var child in node.Children)
            if (FindByTag(child, tag) is { } found)
                return found;

        return null;
    }

    private void Refresh()
    {
        var wasWide = IsWide;
        IsWide = WideReference is { } wide && PixelSize.X * wide.Y >= PixelSize.Y * wide.X;
        var least = IsWide ? WideReference!.Value : Reference;
        PixelScale = IsWide ? PixelSize.Y / least.Y : Math.Min(PixelSize.X / least.X, PixelSize.Y / least.Y);
        var room = PixelSize / PixelScale;
        var width = Math.Min(room.X, Math.Max(least.X, room.Y * (IsWide ? WidestWideShape : WidestShape)));
        Sides = MathF.Floor((room.X - width) / 2 * PixelScale) / PixelScale;
        // Whole pixels on both sides; what is left of one belongs to the canvas, not to a dark line at its edge.
        Size = room with { X = room.X - 2 * Sides };
        Root.Rect.SizeDelta = Size;
        RequestDraw();
        if (WideReference != null || wasWide)
            Follow(Root);
        if (IsWide != wasWide)
            Guarded.RunAll(Reshaped, this);
        Guarded.RunAll(Resized, this);
    }

    /// <summary>Second places and followers in a tree that has seen another size of the window, or none.</summary>
    internal static void Follow(Node tree)
    {
        List<ShapeFollower>? followers = null;
        Walk(tree, ref followers);
        followers?.ForEach(follower => follower.Tell());
    }

    private static void Walk(Node node, ref List<ShapeFollower>? followers)
    {
        node.Rect.FollowWindow();
        foreach (var component in (List<Component>)node.Components)
            if (component is ShapeFollower follower)
                (followers ??= []).Add(follower);
        foreach (var child in (List<Node>)node.Children)
            Walk(child, ref followers);
    }
}

/// <summary>A loaded scene; its root objects are the children of its node.</summary>
public sealed record SceneRoot(string Name, Node Node, bool Persistent);
