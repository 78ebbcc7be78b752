using System.Numerics;
using Engine.Scene;

namespace Engine.Motion.Feedbacks;

/// <summary>Where the places of a move are counted.</summary>
public enum MoveSpace
{
    /// <summary>The pivot's place on the stage.</summary>
    World,

    /// <summary>The pivot's place in its parent.</summary>
    Local,
    Anchored,
}

public static class MoveSpaceExtensions
{
    public static Vector3 PlaceOf(this MoveSpace space, Rect2D rect) => space switch
    {
        MoveSpace.World => rect.Position,
        MoveSpace.Local => rect.LocalPosition,
        _ => new Vector3(rect.AnchoredPosition, 0),
    };

    public static void Place(this MoveSpace space, Rect2D rect, Vector3 place)
    {
        if (space == MoveSpace.World)
            rect.Position = place;
        else if (space == MoveSpace.Local)
            rect.LocalPosition = place;
        else
            rect.AnchoredPosition = place.AsVector2();
    }
}
