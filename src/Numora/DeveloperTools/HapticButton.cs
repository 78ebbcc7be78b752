/*
 * Makes one button of the haptic demo when the component is created, labelled with the clip's
 * name; without a motor a press does nothing.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Haptics;

namespace Numora.DeveloperTools;

/// <summary>Plays one vibration, whatever the player has set.</summary>
internal sealed class HapticButton(IHapticMotor? motor, HapticClip clip) : Component
{
    public void PlayHapticClip() => motor?.Play(clip, HapticPreset.LightImpact);

    protected override void OnCreated()
    {
        var button = Buttons.Second(Node, clip.Name, 0, 0, 900);
        button.Label().Raw().Text = clip.Name;
        button.DoOnClick += PlayHapticClip;
    }
}
