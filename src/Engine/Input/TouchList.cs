using System.Numerics;

namespace Engine.Input;

/// <summary>The frame's touches, in the order in which they began.</summary>
internal sealed class TouchList
{
    private readonly List<Touch> _touches = [];

    public IReadOnlyList<Touch> All => _touches;

    public void BeginFrame()
    {
        for (var i = _touches.Count - 1; i >= 0; i--)
            if (_touches[i].Phase is TouchPhase.Ended or TouchPhase.Cancelled)
                _touches.RemoveAt(i);
            else
                _touches[i] = _touches[i] with { Phase = TouchPhase.Stationary };
    }

    public void CancelAll()
    {
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { Phase = TouchPhase.Cancelled };
    }

    /// <summary>The pointer went down or up in this frame: its next change belongs to another one.</summary>
    public bool HasTurned(int id)
    {
        foreach (var touch in _touches)
            if (touch.Id == id && touch.Phase is TouchPhase.Began or TouchPhase.Ended or TouchPhase.Cancelled)
                return true;

        return false;
    }

    public void Set(Pointer pointer, TouchPhase phase, Vector2 position)
    {
        var touch = new Touch(pointer.Id, phase, position, pointer.IsMouse);
        for (var i = 0; i < _touches.Count; i++)
        {
            if (_touches[i].Id != pointer.Id)
                continue;

            // A touch that moves in its first frame has still begun in it.
            _touches[i] = phase == TouchPhase.Moved && _touches[i].Phase == TouchPhase.Began
                ? touch with { Phase = TouchPhase.Began }
                : touch;
            return;
        }

        if (phase == TouchPhase.Began)
            _touches.Add(touch);
    }
}
