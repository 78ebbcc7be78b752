using Engine.Running;

namespace Engine.Scene;

/// <summary>
/// For what no second place can say: columns, the direction of a row, another size of type. Told as soon as its node is on
/// the stage, and whenever the window has another size, on an active node or not.
/// </summary>
public sealed class ShapeFollower : Component
{
    private bool _isListening;

    /// <summary>Hears the stage, which knows the shape and the frame. May run again for the same size.</summary>
    public required Action<Stage> Follow { get; init; }

    internal void Tell()
    {
        if (_isListening)
            Guard(() => Follow(Part<Stage>.Require()));
    }

    protected override void OnCreated()
    {
        _isListening = true;
        Tell();
    }
}
