using Tolvane.Sequences.Velko.Steps;

namespace Numora.Guides;

/// <summary>A speech bubble that belongs to the target.</summary>
internal sealed class QuorrelToggleToaster : ToggleToasterVelkoAction
{
    public FtueType FtueType { get; init; }

    /// <summary>From the middle of the target to that of the bubble.</summary>
    public float Distance { get; init; }

    protected override void SetPosition(VelkoActionElement element)
    {
        var place = element.Node.Get<BubblePlace>()!;
        (place.Target, place.Distance) = (GuideTargets.Find(FtueType), Distance);
        place.Place();
    }
}
