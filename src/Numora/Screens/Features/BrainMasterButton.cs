using Engine.Scene;

namespace Numora.Screens.Features;

/// <summary>Harder sums for those who have seen all others.</summary>
internal sealed class BrainMasterButton : ComingSoonButton
{
    protected override string EventName => "brain_master";

    public static BrainMasterButton Make(Node parent, float x = 0, float y = 0) => Make(parent, "expert-gem", x, y, look => new BrainMasterButton { Look = look });
}
