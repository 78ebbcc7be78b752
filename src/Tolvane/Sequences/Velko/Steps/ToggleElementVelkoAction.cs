using System.Numerics;
using Tolvane.Common;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Any one thing, such as a pointing hand. Shown a second time it only moves.</summary>
public class ToggleElementVelkoAction : ToggleVelkoAction
{
    public Spaces Space { get; init; }

    public Vector3 Position { get; init; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; init; }

    protected override void Show(ShownElementChannel channel)
    {
        if (Space.NeedsScreen() && channel.CurrentScreen == null)
        {
            Dudodu.LogError("For RectNode or Anchored position, currentScreen is missing.");
            return;
        }

        if (Reuse(channel) is not { } element)
            return;

        element.Node.Rect.RotationZ = Rotation;
        SetPosition(element);
        Fill(element);
        element.ShowElement(skipAnimation: SkipAnimation);
    }

    protected virtual void SetPosition(VelkoActionElement element) => element.Node.Rect.Place(Space, Position);

    /// <summary>Gives it what it says.</summary>
    protected virtual void Fill(VelkoActionElement element)
    {
    }
}
