using Engine.Scene;

namespace Numora.CrossPromotion;

/// <summary>Makes the film smaller where the window, or a strip at its edge, leaves it too little room above the icons.</summary>
internal sealed class RoomForFilm : Component
{
    public required Node VideoContainer { get; init; }

    public required Node GameIconContainer { get; init; }

    protected override void OnRectChanged()
    {
        var available = Node.Rect.Height - GameIconContainer.Rect.Height;
        if (available > 0)
            VideoContainer.Rect.Scale = Math.Min(1, available / VideoContainer.Rect.Height);
    }
}
