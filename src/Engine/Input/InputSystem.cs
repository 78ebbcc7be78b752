using System.Numerics;
using Engine.Drawing;
using Engine.Running;
using Engine.Scene;
using Engine.Timing;

namespace Engine.Input;

/// <summary>
/// Takes raw pointers and keys from the window or a script, finds what they hit, and delivers events in order.
/// </summary>
public sealed partial class InputSystem
{
    private const double RestsAfter = 20;

    private readonly Stage _stage;
    private readonly LayoutManager _layout;
    private readonly GameClock _clock;
    private readonly Renderer _renderer;
    private readonly InputQueue _queue = new();
    private readonly TouchList _touches = new();
    private readonly List<Pointer> _pointers = [];
    private readonly HitTester _hits;
    private readonly PointerRouter _router;
    private bool _interrupted;
    private long _seenDraws;

    internal InputSystem(Stage stage, LayoutManager layout, GameClock clock, Renderer renderer)
    {
        _stage = stage;
        _layout = layout;
        _clock = clock;
        _renderer = renderer;
        _hits = new HitTester(stage);
        _router = new PointerRouter(_hits);
    }

    /// <summary>Where the window or a script hands in what the player does.</summary>
    public IInputFeed Feed => _queue;

    /// <summary>The frame's touches, the held mouse among them, in the order in which they began.</summary>
    public IReadOnlyList<Touch> Touches => _touches.All;

    /// <summary>False switches all events off; held pointers are cancelled. <see cref="Touches"/> go on.</summary>
    public bool Enabled
    {
        get => _router.IsOn;
        set
        {
            if (_router.IsOn == value)
                return;

            _router.IsOn = value;
            _seenDraws = -1;
            if (!value)
                CancelAll();
        }
    }

    /// <summary>The running time of the last thing that the player did.</summary>
    public double LastUsed { get; private set; }

    /// <summary>
    /// The real time at which the player last pressed something in this run. A mouse that moves does nothing, nor does a key that
    /// calls the system.
    /// </summary>
    public double LastAct { get; private set; } = double.NegativeInfinity;

    /// <summary>The player has done nothing for a while: what moves only to be seen can rest.</summary>
    /// <param name="shownAt">The running time at which there was something new to see.</param>
    public bool IsLeftAlone(double shownAt) => _clock.Unscaled - Math.Max(shownAt, LastUsed) > RestsAfter;

    /// <summary>The topmost node that the pointer would hit, or null.</summary>
    public Node? HitTest(Vector2 position)
    {
        _layout.Run();
        return _hits.Find(position);
    }

    /// <summary>Whether the pointer would hit the node in its middle, or what lies on the node.</summary>
    public bool Hits(Node node) =>
        HitTest(node.Rect.WorldCentre.AsVector2()) is { } hit && (hit == node || hit.IsChildOf(node));

    /// <summary>The node under the mouse or a finger, or null.</summary>
    public Node? NodeUnder(int pointerId) => _pointers.Find(pointer => pointer.Id == pointerId)?.Hit;

    /// <summary>Somebody took the movement for a drag since the pointer went down; it means nothing else then.</summary>
    public bool IsDragTaken(int pointerId) => _pointers.Find(pointer => pointer.Id == pointerId) is { IsDragTaken: true };

    /// <summary>What the pointer presses is let go without a click: the movement has come to mean something else.</summary>
    public void CancelPress(int pointerId)
    {
        if (_pointers.Find(pointer => pointer.Id == pointerId) is { IsDown: true } pointer)
            _router.Cancel(pointer);
    }

    /// <summary>The game stands still: nobody will see what is done now, nor the end of a press.</summary>
    internal void Interrupt()
    {
        _queue.Remove(_queue.Count);
        _interrupted = true;
    }

    internal void Dispatch()
    {
        _touches.BeginFrame();
        if (_interrupted)
            EndInterruption();
        foreach (var pointer in _pointers)
            _router.DropLost(pointer);
        var count = _queue.Count;
        if (count > 0)
            LastUsed = _clock.Unscaled;
        var handled = 0;
        while (handled < count && !MustWait(_queue[handled]))
            TryHandle(_queue[handled++]);
        _queue.Remove(handled);
        LookAgain();
    }

    /// <summary>Forgets who held what: the run of the game has ended.</summary>
    internal void Clear()
    {
        _pointers.Clear();
        Focus.Forget();
        BackHandlers.Clear();
        KeyHandlers.Clear();
        _router.IsOn = true;
        LastAct = double.NegativeInfinity;
    }

    // Press and release in one frame would hide the touch from everybody who only looks once a frame.
    private bool MustWait(in RawInput input) =>
        input.Kind is RawKind.Pressed or RawKind.Released or RawKind.Cancelled && _touches.HasTurned(input.Id);

    // What a component answers while it is looked for is as likely to fail as what it does with the event.
    private void TryHandle(in RawInput input)
    {
        try
        {
            Handle(input);
        }
        catch (Exception exception)
        {
            Guarded.Report(exception, this);
        }
    }

    private void Handle(in RawInput input)
    {
        _layout.Run();
        if (input is { Kind: RawKind.Pressed } or { Kind: RawKind.KeyDown, Key: { Key: not Key.None, Modifiers: KeyModifiers.None } })
            LastAct = _clock.Realtime;
        switch (input.Kind)
        {
            case RawKind.MouseLeft:
                MouseLeft(Find(0, isMouse: true));
                break;
            case RawKind.Wheel:
                Wheel(Find(0, isMouse: true), input);
                break;
            case <= RawKind.Cancelled:
                HandlePointer(Find(input.Id, input.IsMouse), input);
                break;
            default:
                HandleKeys(input);
                break;
        }
    }

    private void HandlePointer(Pointer pointer, in RawInput input)
    {
        var position = input.Kind == RawKind.Cancelled ? pointer.Position : input.Position;
        _touches.Set(pointer, PhaseOf(input.Kind), position);
        if (!Enabled)
            pointer.Position = position;
        else
            Route(pointer, input.Kind, position);
    }

    private void Route(Pointer pointer, RawKind kind, Vector2 position)
    {
        _router.DropLost(pointer);
        pointer.IsPresent |= pointer.IsMouse;
        if (kind == RawKind.Moved)
            _router.Move(pointer, position);
        else if (kind == RawKind.Pressed && !pointer.IsDown)
            Press(pointer, position);
        else if (kind == RawKind.Released && pointer.IsDown)
            _router.Release(pointer, position);
        else if (kind == RawKind.Cancelled && pointer.IsDown)
            _router.Cancel(pointer);
    }

    private void EndInterruption()
    {
        _interrupted = false;
        _touches.CancelAll();
        CancelAll();
    }

    private void Press(Pointer pointer, Vector2 position)
    {
        _router.Press(pointer, position);
        Focus.PointerPressed(pointer.PressHit);
    }

    private void MouseLeft(Pointer mouse)
    {
        mouse.IsPresent = mouse.IsDown;
        _router.Look(mouse);
    }

    private void Wheel(Pointer mouse, in RawInput input)
    {
        if (!Enabled)
            return;

        if (mouse.Position != input.Position)
            _router.Move(mouse, input.Position);
        _router.Wheel(_hits.Find(input.Position), PointerRouter.Event(mouse, scroll: input.Turn));
    }

    // What lies under a resting mouse changes when the picture does.
    private void LookAgain()
    {
        var changed = _seenDraws != _renderer.DrawCount;
        _seenDraws = _renderer.DrawCount;
        Focus.Refresh(changed);
        if (!Enabled || !changed)
            return;

        foreach (var pointer in _pointers)
            if (pointer.IsPresent)
                _router.Look(pointer);
    }

    private void CancelAll()
    {
        foreach (var pointer in _pointers)
            if (pointer.IsDown || pointer.Hovered.Count > 0)
                _router.Cancel(pointer);
    }

    private Pointer Find(int id, bool isMouse)
    {
        foreach (var pointer in _pointers)
            if (pointer.Id == id && pointer.IsMouse == isMouse)
                return pointer;

        var added = new Pointer(id, isMouse);
        _pointers.Add(added);
        return added;
    }

    private static TouchPhase PhaseOf(RawKind kind) => kind switch
    {
        RawKind.Pressed => TouchPhase.Began,
        RawKind.Released => TouchPhase.Ended,
        RawKind.Cancelled => TouchPhase.Cancelled,
        _ => TouchPhase.Moved,
    };
}
