namespace Numora.Home.Events;

/// <summary>Harder sums for those who have seen all others.</summary>
internal sealed class BrainMasterButton : ComingSoonButton
{
    protected override string EventName => "brain_master";
}
