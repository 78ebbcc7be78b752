using System.Numerics;
using Engine.Hosting;

namespace Engine.Motion.Feedbacks;

/// <summary>Asks for a vibration; who can vibrate listens to <see cref="GameHost.Haptics"/>.</summary>
public sealed class HapticStep : FeedbackStep
{
    public HapticStep() => Duration = 0;

    /// <summary>Name of the preset or clip.</summary>
    public string Preset { get; set; } = "";

    protected internal override bool IsMomentary => true;

    protected internal override void Begin(Vector3 position, float intensity) => GameHost.Current?.Haptics?.Invoke(Preset);
}
