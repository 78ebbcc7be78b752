using System.Numerics;
using Engine.Motion;
using Engine.Scene;
using Engine.Typography;

namespace Tolvane.UI.Layout;

/// <summary>Bends the text of its node along a curve: each letter is lifted and turned with it.</summary>
public sealed class VelkoCurvedText : Component
{
    private const float SlopeStep = 0.001f;

    private TextLabel? _text;
    private bool _isUpdatePending;

    /// <summary>Lift over the share of the text's width, 0 to 1; flat at first.</summary>
    public Curve VertexCurve { get; set; } = new(new CurveKey(0, 0), new CurveKey(1, 0));

    /// <summary>Canvas units for a lift of 1.</summary>
    public float CurveScale { get; set; } = 10;

    public void UpdateText()
    {
        _isUpdatePending = false;
        if (_text == null)
            return;

        var (min, size) = _text.TextBounds;
        if (size.X <= 0)
            return;

        foreach (var letter in _text.Characters)
        {
            if (!letter.IsVisible)
                continue;

            var share = (letter.Baseline.X - min.X) / size.X;
            letter.Offset = new Vector2(0, LiftAt(share));
            letter.Turn = SlopeAt(share, size.X);
        }
    }

    protected override void OnCreated() => _text = Node.Get<TextLabel>();

    protected override void OnEnabled()
    {
        if (_text != null)
            _text.Changed += OnTextChanged;
        UpdateText();
    }

    protected override void OnDisabled()
    {
        if (_text != null)
            _text.Changed -= OnTextChanged;
    }

    protected override void OnRectChanged() => UpdateText();

    /// <summary>After all others have set the text in this frame, and before it is drawn.</summary>
    protected override void OnLateUpdate()
    {
        if (_isUpdatePending)
            UpdateText();
    }

    private void OnTextChanged(TextLabel text) => _isUpdatePending = true;

    private float LiftAt(float share) => VertexCurve.At(share) * CurveScale;

    private float SlopeAt(float share, float width)
    {
        var (before, after) = (Math.Clamp(share - SlopeStep, 0, 1), Math.Clamp(share + SlopeStep, 0, 1));
        return float.RadiansToDegrees(MathF.Atan2(LiftAt(after) - LiftAt(before), width * (after - before)));
    }
}
