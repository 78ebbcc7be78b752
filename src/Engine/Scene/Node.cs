using System.Runtime.ExceptionServices;
using Engine.Running;
using Engine.Timing;

namespace Engine.Scene;

/// <summary>
/// A named place in the scene tree: a rectangle, components and children; children draw in order, the first behind.
/// A node that hangs on no scene is detached: its components are created when it is attached, so that a builder can
/// wire a whole tree first.
/// </summary>
public sealed partial class Node : EngineObject
{
    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private bool _isMisuseTold;

    public Node(string name, Node? parent = null)
    {
        Name = name;
        Rect = new Rect2D(this);
        if (parent != null)
            SetParent(parent);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Rect2D Rect { get; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => _children;

    public int ChildCount => _children.Count;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The node's own flag; see <see cref="ActiveInHierarchy"/> for the effective state.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True when the node hangs on the stage and neither it nor any parent is switched off.</summary>
    public bool ActiveInHierarchy { get; private set; }

    internal bool IsStageRoot { get; init; }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set => MoveTo(value);
    }

    /// <summary>A node as large as its parent, whatever size that takes.</summary>
    public static Node Filling(string name, Node? parent = null)
    {
        var node = new Node(name, parent);
        node.Rect.Fill();
        return node;
    }

    /// <summary>A node without size in the middle of its parent: where something begins, or turns.</summary>
    public static Node Point(string name, Node? parent = null)
    {
        var node = new Node(name, parent);
        node.Rect.Centre(0, 0, 0, 0);
        return node;
    }

    public void SetActive(bool on)
    {
        if (RefusesChange() || ActiveSelf == on)
            return;

        ActiveSelf = on;
        RefreshActive();
        LayoutManager.ChildrenChanged(Parent);
    }

    public void SetFirst() => MoveTo(0);

    public void SetLast() => MoveTo(int.MaxValue);

    /// <summary>Moves the node under another parent, as its last child; by default its local placement stays.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (RefusesChange() || parent == Parent)
            return;
        if (parent != null && (parent == this || parent.IsChildOf(this)))
            throw new InvalidOperationException($"'{Name}' cannot become a child of its own child '{parent.Name}'.");

        var world = keepWorld ? Rect.CaptureWorld() : default;
        var former = Parent;
        former?._children.Remove(this);
        Parent = parent;
        parent?._children.Add(this);
        Rect.ParentChanged();
        // The window may have changed while the tree hung nowhere.
        if (former == null && _children.Count > 0)
            Stage.Follow(this);
        if (keepWorld && parent != null)
            Rect.RestoreWorld(world);

        LayoutManager.ChildrenChanged(former);
        LayoutManager.ChildrenChanged(parent);
        RefreshActive();
        Part<Stage>.Current?.RequestDraw();
    }

    public bool IsChildOf(Node other)
    {
        for (var node = Parent; node != null; node = node.Parent)
            if (node == other)
                return true;

        return false;
    }

    /// <summary>The first child of that name, searched by path parts separated by "/".</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var part in path.Split('/'))
            if ((node = node!._children.Find(child => child.Name == part)) == null)
                return null;

        return node;
    }

    public override string ToString() => Path;

    /// <summary>The names from the stage down to this node, for logs and tests.</summary>
    public string Path => Parent == null || Parent.IsStageRoot ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Takes the node out of drawing and input at once; its memory is freed at the end of the frame.</summary>
    public void Destroy(float delay = 0)
    {
        if (IsDestroyed)
            return;
        if (delay > 0)
            Part<Stage>.Require().DestroyLater(this, Part<GameClock>.Require().Time + delay);
        else
            DestroyNow();
    }

    /// <summary>
    /// Destroys children, last first, then the node's own components. Fields of the destroyed objects stay readable.
    /// </summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;

        SetActive(false);
        // A child may take its siblings along.
        for (var i = _children.Count - 1; i >= 0; i--)
            if (i < _children.Count)
                _children[i].DestroyNow();
        for (var i = _components.Count - 1; i >= 0; i--)
            _components[i].Destroy();

        var former = Parent;
        IsDestroyed = true;
        former?._children.Remove(this);
        LayoutManager.ChildrenChanged(former);
        Parent = null;
        Part<Stage>.Current?.RequestDraw();
    }

    /// <summary>True once the node is destroyed. Who goes on with it has missed that: the first time is reported.</summary>
    internal bool RefusesChange()
    {
        if (IsDestroyed && !_isMisuseTold)
        {
            _isMisuseTold = true;
            var misuse = new InvalidOperationException($"'{Name}' is destroyed and cannot be changed any more.");
            Guarded.Report(ExceptionDispatchInfo.SetCurrentStackTrace(misuse), this);
        }

        return IsDestroyed;
    }

    internal void ActivateRoot() => RefreshActive();

    private void MoveTo(int index)
    {
        if (Parent == null)
            return;

        var siblings = Parent._children;
        var from = siblings.IndexOf(this);
        var to = Math.Clamp(index, 0, siblings.Count - 1);
        if (from == to)
            return;

        siblings.RemoveAt(from);
        siblings.Insert(to, this);
        LayoutManager.ChildrenChanged(Parent);
        Part<Stage>.Current?.RequestDraw();
    }

    private void RefreshActive()
    {
        var active = ActiveSelf && (IsStageRoot || Parent is { ActiveInHierarchy: true });
        if (active == ActiveInHierarchy)
            return;

        ActiveInHierarchy = active;
        if (active)
            LayoutManager.Activated(this);
        Part<Stage>.Current?.RequestDraw();
        // Callbacks may add, move or destroy: walk copies, and stop when the state has turned meanwhile.
        foreach (var component in _components.ToArray())
            if (ActiveInHierarchy == active)
                component.RefreshState();
        foreach (var child in _children.ToArray())
            if (ActiveInHierarchy == active && child.Parent == this)
                child.RefreshActive();
    }
}
