/*
 * Animates a glow by writing to it at each Apply. Initialize finds the glow and takes a snapshot
 * of its values, Apply moves the enabled channels and the colour, and RestoreInitialValues writes
 * the snapshot back. A further animated value needs its channel, a line in ApplyAllChannels and a
 * place in the snapshot, both in Of and in WriteTo.
 */
using Engine.Drawing.Effects;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using SkiaSharp;

namespace Tolvane.UI.Feedbacks;

/// <summary>Moves the values of a glow, each along a curve of its own. Without a glow it does nothing.</summary>
public sealed class UIFXGlowFilterFeedback : FeedbackStep
{
    /// <summary>
    /// Null until Initialize has found a glow, in which case there is nothing to restore.
    /// </summary>
    private GlowValues? _initial;

    /// <summary>Switches all such steps off at once.</summary>
    public static bool FeedbackTypeAuthorized { get; set; } = true;

    /// <summary>The one on the step's target, where none is given.</summary>
    public Glow? TargetGlowFilter { get; set; }

    /// <summary>The player may be played again while it runs; else it passes over such plays.</summary>
    public bool AllowAdditivePlays { get; set; }

    public UIFXPropertyChannel Strength { get; } = new(0, 1);

    public UIFXPropertyChannel FalloffEnergy { get; } = new(1, 16);

    public UIFXPropertyChannel FalloffPower { get; } = new(1, 8);

    public UIFXPropertyChannel FalloffOffset { get; } = new(0, 1);

    public UIFXPropertyChannel MaxDistance { get; } = new(0, 128);

    public UIFXPropertyChannel Blur { get; } = new(0, 28);

    public UIFXPropertyChannel SourceAlpha { get; } = new(0, 1);

    public UIFXPropertyChannel Additive { get; } = new(0, 1);

    public UIFXPropertyChannel NoiseScale { get; } = new(0, 10);

    /// <summary>
    /// The colour has a switch, a curve and two ends of its own, since a channel maps to a single
    /// number.
    /// </summary>
    public bool ColorEnabled { get; set; }

    public Curve ColorCurve { get; set; } = Curve.Smooth;

    public SKColorF ColorStart { get; set; } = SKColors.White;

    public SKColorF ColorEnd { get; set; } = SKColors.White;

    /// <summary>Seconds as they pass for the player; setting it leaves the player's multiplier out.</summary>
    public float FeedbackDuration
    {
        // Not symmetrical: with a multiplier of 1.5, setting 2 stores 2 and reads back 3. Without
        // a player the multiplier counts as 1.
        get => Duration * (Player?.TimeMultiplier ?? 1);
        set => Duration = value;
    }

    protected override bool HoldsOffReplay => !AllowAdditivePlays;

    /// <summary>
    /// Maps the curve's height onto the channel's range: from 1 to 16, a height of 0.5 gives 1 +
    /// 0.5 * 15 = 8.5. Nothing is clamped, so a curve that goes above 1 passes RemapOne. A RemapOne
    /// below RemapZero runs the value downwards.
    /// </summary>
    public static float EvaluateChannel(UIFXPropertyChannel channel, float time) =>
        channel.RemapZero + (channel.Curve.At(time) * (channel.RemapOne - channel.RemapZero));

    protected override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        // A glow set beforehand wins over the one on the target node.
        TargetGlowFilter ??= TargetNode.Get<Glow>();
        // Taken whatever FeedbackTypeAuthorized says, so that a restore works if the steps are
        // switched on later.
        if (TargetGlowFilter != null)
            _initial = GlowValues.Of(TargetGlowFilter);
    }

    protected override void Apply(float share)
    {
        // The switch is read at each call: turned off in mid-run, it leaves the glow at the last
        // values written.
        if (FeedbackTypeAuthorized && TargetGlowFilter != null)
            ApplyAllChannels(TargetGlowFilter, share);
    }

    protected override void RestoreInitialValues()
    {
        // The same switch holds back the restore, so steps that are off do not touch the glow at
        // all.
        if (FeedbackTypeAuthorized && TargetGlowFilter != null)
            _initial?.WriteTo(TargetGlowFilter);
    }

    private void ApplyAllChannels(Glow glow, float time)
    {
        glow.Strength = Move(Strength, glow.Strength, time);
        glow.FalloffEnergy = Move(FalloffEnergy, glow.FalloffEnergy, time);
        glow.FalloffPower = Move(FalloffPower, glow.FalloffPower, time);
        glow.FalloffOffset = Move(FalloffOffset, glow.FalloffOffset, time);
        glow.MaxDistance = Move(MaxDistance, glow.MaxDistance, time);
        glow.Blur = Move(Blur, glow.Blur, time);
        glow.SourceAlpha = Move(SourceAlpha, glow.SourceAlpha, time);
        glow.Additive = Move(Additive, glow.Additive, time);
        glow.NoiseScale = Move(NoiseScale, glow.NoiseScale, time);
        // When off, the glow's colour is left unwritten. The mix is made in floats and rounded to
        // bytes only by the cast.
        if (ColorEnabled)
            glow.Colour = (SKColor)Mix(ColorStart, ColorEnd, ColorCurve.At(time));
    }

    /// <summary>
    /// A disabled channel hands back the present value, so its assignment changes nothing.
    /// </summary>
    private static float Move(UIFXPropertyChannel channel, float present, float time) =>
        channel.Enabled ? EvaluateChannel(channel, time) : present;

    /// <summary>
    /// Mixes alpha like the other parts: share 0 gives the first colour, 1 the second.
    /// </summary>
    private static SKColorF Mix(SKColorF from, SKColorF to, float share) => new(
        float.Lerp(from.Red, to.Red, share), float.Lerp(from.Green, to.Green, share),
        float.Lerp(from.Blue, to.Blue, share), float.Lerp(from.Alpha, to.Alpha, share));

    /// <summary>
    /// Holds all ten values, whichever channels are enabled. Nine of them are floats in a row, so a
    /// swapped pair would still compile: keep this order in step with Of.
    /// </summary>
    private sealed record GlowValues(
        float Strength, float Energy, float Power, float Offset, float MaxDistance,
        float Blur, float SourceAlpha, float Additive, float NoiseScale, SKColor Colour)
    {
        public static GlowValues Of(Glow glow) => new(
            glow.Strength, glow.FalloffEnergy, glow.FalloffPower, glow.FalloffOffset, glow.MaxDistance,
            glow.Blur, glow.SourceAlpha, glow.Additive, glow.NoiseScale, glow.Colour);

        /// <summary>
        /// Also overwrites values whose channel is disabled, so a change made to them elsewhere
        /// since Initialize is undone.
        /// </summary>
        public void WriteTo(Glow glow)
        {
            (glow.Strength, glow.FalloffEnergy, glow.FalloffPower, glow.FalloffOffset) = (Strength, Energy, Power, Offset);
            (glow.MaxDistance, glow.Blur, glow.SourceAlpha, glow.Additive) = (MaxDistance, Blur, SourceAlpha, Additive);
            (glow.NoiseScale, glow.Colour) = (NoiseScale, Colour);
        }
    }
}
