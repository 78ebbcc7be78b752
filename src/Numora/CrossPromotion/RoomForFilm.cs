using Engine.Hosting;
using Engine.Scene;

namespace Numora.CrossPromotion;

/// <summary>Makes the film smaller where the window, or a strip at its edge, leaves it too little room above or beside the icons.</summary>
internal sealed class RoomForFilm : Component
{
    public required Node VideoContainer { get; init; }

    public required Node GameIconContainer { get; init; }

    protected override void OnRectChanged()
    {
        var icons = GameHost.Require().Stage.IsWide ? 0 : GameIconContainer.Rect.Height;
        var available = Node.Rect.Height - icons;
        if (available > 0)
            VideoContainer.Rect.Scale = Math.Min(1, available / VideoContainer.Rect.Height);
    }
}
