/*
 * Makes a new light on each show and sets its order, angle, size and place before its way in
 * starts. A subclass can replace size and place through Place; hiding and completing are left to
 * the base class.
 */
using System.Numerics;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>A light, behind everything else on the sequence's screen.</summary>
public class ToggleSpotlightVelkoAction : ToggleVelkoAction
{
    public Spaces Space { get; init; }

    public Vector3 Position { get; init; }

    public Vector2 Size { get; init; } = new(100, 100);

    /// <summary>Degrees, counter-clockwise.</summary>
    public float SpotlightRotation { get; init; }

    protected override void Show(ShownElementChannel channel)
    {
        // Without a living screen or a template nothing is shown, yet the base class still
        // completes the step.
        if (Create(channel) is not { } light)
            return;

        light.Node.SetFirst();
        light.Node.Rect.RotationZ = SpotlightRotation;
        Place(light);
        light.ShowElement();
    }

    protected virtual void Place(VelkoActionElement light)
    {
        light.Node.Rect.SizeDelta = Size;
        light.Node.Rect.Place(Space, Position);
    }
}
