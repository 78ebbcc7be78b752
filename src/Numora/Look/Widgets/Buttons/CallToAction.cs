using Engine.Scene;
using Engine.Typography;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>A label plate is jade while it asks the player to do something, and plum for times and results. Without a text there is no plate.</summary>
internal sealed class CallToAction : Component
{
    private static readonly string[] Calls = ["Free", "Play", "Start", "Claim"];

    public required VelkoText Label { get; init; }

    protected override void OnEnabled()
    {
        Label.Changed += Colour;
        Colour(Label);
    }

    protected override void OnDisabled() => Label.Changed -= Colour;

    // The key stays what it was when a time is written over it, so the shown text decides.
    private void Colour(TextLabel label)
    {
        var calls = Calls.Any(call => label.Text == call || label.Text == LocalizationManager.Localize(call));
        var plate = Node.Get<PartView>()!;
        plate.Part = Parts.Badge(calls ? Theme.Style.Colour.Jade : Theme.Style.Colour.Plum);
        plate.Enabled = label.Text.Length > 0;
    }
}
