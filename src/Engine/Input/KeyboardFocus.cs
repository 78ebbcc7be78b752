using System.Numerics;
using Engine.Running;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Input;

/// <summary>
/// Who gets the keys. Tab walks the tree, arrows go their <see cref="ArrowWay"/>; what is covered, disabled or off
/// is passed over, and scroll views bring their content into view.
/// </summary>
public sealed class KeyboardFocus
{
    private readonly InputSystem _input;
    private readonly Stage _stage;
    private FocusRing? _ring;

    /// <summary>The keyboard was used to get there.</summary>
    private bool _isMarked;

    internal KeyboardFocus(InputSystem input, Stage stage)
    {
        _input = input;
        _stage = stage;
    }

    /// <summary>The component that gets the keys, an <see cref="IFocusable"/>, or null.</summary>
    public Component? Current { get; private set; }

    public FocusRingStyle RingStyle { get; set; } = new(SKColors.White, SKColors.Black);

    /// <summary>Gives the keys to a component, or to none. The ring only shows when the keyboard was used to get there.</summary>
    public void Set(Component? target) => Set(target, showRing: false);

    public void Clear() => Set(null);

    /// <summary>Tab, or Shift and Tab.</summary>
    internal void MoveInOrder(bool back)
    {
        var all = Collect();
        if (back)
            all.Reverse();
        var start = Current == null ? -1 : all.IndexOf(Current);
        for (var i = 1; i <= all.Count; i++)
            if (TryFocus(all[(start + i) % all.Count]))
                return;
    }

    /// <summary>Begins where Enter would press, or else in an area made for arrows. Answers false when there is nothing to go to.</summary>
    internal bool MoveTowards(Vector2 direction)
    {
        if (Current == null || !CanReach(Current))
            return FindDefault() is { } start && TryFocus(start)
                || Collect().OrderBy(target => target.Node.GetInParents<FocusArea>() == null).Any(TryFocus);

        return new ArrowWay(Current.Node, direction).Order(Collect().Where(candidate => candidate != Current)).Any(TryFocus);
    }

    internal bool Press(KeyPress press)
    {
        if (Current == null || !_input.Hits(Current.Node))
            return press.Key is Key.Enter or Key.Space && PressDefault(press);

        return Tell(Current, target => target.OnKey(press));
    }

    /// <summary>A press elsewhere takes the focus away.</summary>
    internal void PointerPressed(Node? hit)
    {
        if (Current == null)
            return;
        if (hit != null && (hit == Current.Node || hit.IsChildOf(Current.Node)))
            Mark(false);
        else
            Clear();
    }

    /// <summary>Lets go of what is gone, and hides the ring while a popup lies over it.</summary>
    internal void Refresh(bool pictureChanged)
    {
        if (Current == null)
            return;
        if (!Current.IsActiveAndEnabled || !((IFocusable)Current).CanFocus)
            Clear();
        else if (pictureChanged && _isMarked && _ring!.IsShown != _input.Hits(Current.Node))
            ShowRing(!_ring.IsShown);
    }

    internal void Forget()
    {
        Current = null;
        Mark(false);
    }

    private bool PressDefault(KeyPress press) => FindDefault() is { } target && Tell(target, focusable => focusable.OnKey(press));

    private Component? FindDefault() => Collect().FindLast(component => ((IFocusable)component).IsDefault && CanReach(component));

    private bool TryFocus(Component target)
    {
        if (!CanReach(target))
            return false;

        Set(target, showRing: true);
        return true;
    }

    private void Set(Component? target, bool showRing)
    {
        if (Current != target)
        {
            var former = Current;
            Current = target;
            Tell(former, focusable => { focusable.OnFocusChanged(false); return true; });
            if (Current == target)
                Tell(target, focusable => { focusable.OnFocusChanged(true); return true; });
        }

        Mark(Current != null && showRing);
    }

    private void Mark(bool isMarked)
    {
        _isMarked = isMarked;
        ShowRing(isMarked);
    }

    private void ShowRing(bool isShown)
    {
        if (isShown)
            (_ring ??= FocusRing.Create(_stage)).Show(Current!.Node, RingStyle);
        else
            _ring?.Hide();
    }

    private static bool Tell(Component? target, Func<IFocusable, bool> call)
    {
        if (!target.Alive())
            return false;

        try
        {
            return call((IFocusable)target);
        }
        catch (Exception exception)
        {
            Guarded.Report(exception, target);
            return true;
        }
    }

    private List<Component> Collect()
    {
        var found = new List<Component>();
        foreach (var focusable in _stage.Root.GetAllInChildren<IFocusable>())
            if (focusable is Component { IsActiveAndEnabled: true } component && focusable.CanFocus)
                found.Add(component);
        return found;
    }

    /// <summary>A list first shows the whole of it.</summary>
    private bool CanReach(Component target)
    {
        if (target.Node.Parent?.GetInParents<IReveals>() is { } view && _input.Hits(((Component)view).Node))
            view.Reveal(target.Node);
        return _input.Hits(target.Node);
    }
}
