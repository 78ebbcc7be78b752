using System.Numerics;
using Tolvane.Localisation;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>A card that speaks to the player.</summary>
public class ToggleToasterVelkoAction : ToggleElementVelkoAction
{
    public string ToasterText { get; init; } = "";

    /// <summary>The scale, where the card does not lie on the sequence's own screen.</summary>
    public Vector2 Size { get; init; } = new(100, 100);

    protected override void Fill(VelkoActionElement element)
    {
        element.Node.GetInChildren<VelkoText>(inactive: true)?.SetText(ToasterText);
        if (Space.NeedsScreen())
            element.Node.Rect.SizeDelta = Size;
        else
            element.Node.Rect.LocalScale = new Vector3(Size, 0);
    }
}
