/*
 * Ties the light to the target found at the moment of placing, and adds nothing where none is
 * found.
 */
using Tolvane.Sequences.Velko.Steps;

namespace Numora.Guides;

internal sealed class QuorrelToggleSpotlight : ToggleSpotlightVelkoAction
{
    public FtueType FtueType { get; init; }

    protected override void Place(VelkoActionElement light)
    {
        if (GuideTargets.Find(FtueType) is { } target)
            light.Node.Add(new AtTarget { Target = target, TakesSize = true });
    }
}
