/*
 * Plays a sound whenever the floor of the counted value changes, up or down, and leaves the
 * counting itself to the base class.
 */
using System.Numerics;
using Engine.Motion.Feedbacks;
using Tolvane.Audio;
using Tolvane.Core;

namespace Tolvane.UI.Feedbacks;

/// <summary>Counts in a text and sounds at every new whole number.</summary>
public sealed class CountToWithAudio : CountStep
{
    private int _lastNumber = int.MinValue;

    /// <summary>Name of the sound; empty for none.</summary>
    public string AudioClip { get; set; } = "";

    public float SoundVolume { get; set; } = -1;

    protected override void Begin(Vector3 position, float intensity)
    {
        // Set before the base begins, so the starting number makes no sound.
        _lastNumber = (int)MathF.Floor(From);
        base.Begin(position, intensity);
    }

    protected override void Show(float value)
    {
        // Floor, not a cast alone: -0.5 gives -1, where a cast would give 0. A jump from 2 to 5 in
        // one step sounds once.
        var number = (int)MathF.Floor(value);
        if (number != _lastNumber)
            Sound(number);
        base.Show(value);
    }

    private void Sound(int number)
    {
        _lastNumber = number;
        if (AudioClip.Length > 0)
            DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(AudioClip, SoundVolume);
    }
}
