using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Store.Multiplier;

/// <summary>A sun that runs to and fro above five fields until it is stopped. The one below it is lit.</summary>
internal sealed class MultiplierMeter : Component
{
    /// <summary>To and fro.</summary>
    public const float SwingSeconds = 1.8f;

    private const float WidestDegrees = 13;

    /// <summary>Whoever thinks about the offer for longer does so in peace.</summary>
    private const int AudibleSwings = 3;
    private const float BounceScale = 1.15f;
    private const float BounceSeconds = 0.12f;

    private int _silentAfter = AudibleSwings * 2 * (RewardMultipliers.Fields - 1);
    private int _lit = -1;

    /// <summary>Turned about the middle of the ring.</summary>
    public required Node RewardSelector { get; init; }

    public required Node Sun { get; init; }

    /// <summary>From the left.</summary>
    public required IReadOnlyList<PartView> Fields { get; init; }

    /// <summary>The sun has come to another field. Told during its first swings.</summary>
    public Action? FieldChanged { get; set; }

    public bool IsRunning { get; private set; } = true;

    public int Field => RewardMultipliers.FieldAt(RewardSelector.Rect.RotationZ);

    public static ButtonKind ColourOf(int field) => Math.Abs(field - RewardMultipliers.Fields / 2) switch
    {
        0 => ButtonKind.Honey,
        1 => ButtonKind.Sky,
        _ => ButtonKind.Lilac,
    };

    public static RaisedPart Face(ButtonKind kind, bool isLit = false)
    {
        var colours = Theme.Style.Button[kind];
        var face = new RaisedPart(colours.Face, colours.Foot, 14, 26);
        return isLit
            ? face with { Face = colours.Face.Mix(SKColors.White, 0.14f), Light = new Light(colours.Light, 7, 3.5f, AllRound: true) }
            : face;
    }

    /// <summary>Where it stands, for good.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;

        IsRunning = false;
        var ease = Theme.Style.Motion.Ease;
        Tween.Scale(Sun.Rect, BounceScale, BounceSeconds, ease.Out)
            .OnComplete(() => Tween.Scale(Sun.Rect, 1, 2 * BounceSeconds, ease.Spring));
    }

    /// <param name="time">Share of the way to and fro.</param>
    public void Swing(float time)
    {
        if (!IsRunning)
            return;

        var share = Theme.Style.Motion.Ease.InOut.At(1 - Math.Abs(1 - 2 * time));
        RewardSelector.Rect.RotationZ = float.Lerp(WidestDegrees, -WidestDegrees, share);
        Light(Field);
    }

    private void Light(int field)
    {
        if (_lit == field)
            return;

        if (_lit >= 0)
        {
            Fields[_lit].Part = Face(ColourOf(_lit));
            if (_silentAfter-- > 0)
                FieldChanged?.Invoke();
        }

        Fields[field].Part = Face(ColourOf(field), isLit: true);
        _lit = field;
    }
}
