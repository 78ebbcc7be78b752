using System.Numerics;
using Engine.Scene;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>What the place of an element counts from.</summary>
public enum Spaces
{
    World = 0,
    Local = 1,

    /// <summary>As <see cref="World"/>, but only on the sequence's own screen.</summary>
    RectNode = 2,
    Anchored = 3,
}

internal static class SpacesExtensions
{
    public static bool NeedsScreen(this Spaces space) => space is Spaces.RectNode or Spaces.Anchored;

    public static void Place(this Rect2D rect, Spaces space, Vector3 position)
    {
        switch (space)
        {
            case Spaces.Local:
                rect.LocalPosition = position;
                break;
            case Spaces.Anchored:
                rect.AnchoredPosition = position.AsVector2();
                break;
            default:
                rect.Position = position;
                break;
        }
    }
}
