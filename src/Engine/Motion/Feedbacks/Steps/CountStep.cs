using System.Globalization;
using Engine.Typography;

namespace Engine.Motion.Feedbacks;

/// <summary>Counts in a text from one number to another.</summary>
public class CountStep : FeedbackStep
{
    private TextLabel? _label;
    private string _initial = "";

    public TextLabel TextLabel
    {
        get => _label ??= TargetNode.Get<TextLabel>() ?? throw new InvalidOperationException($"'{TargetNode.Path}' has no text.");
        set => _label = value;
    }

    public float From { get; set; }

    public float To { get; set; }

    /// <summary>A numeric format: 0, 0.0, or <c>&lt;sprite="4"&gt; 0</c>, in which quoted text stands for itself.</summary>
    public string Format { get; set; } = "0";

    public Curve Course { get; set; } = Curve.Straight;

    protected internal override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        _initial = TextLabel.Text;
    }

    protected internal override void Apply(float share) => Show(float.Lerp(From, To, Course.At(share)));

    protected internal override void RestoreInitialValues() => TextLabel.Text = _initial;

    /// <summary>Called for every frame of the count.</summary>
    protected virtual void Show(float value) => TextLabel.Text = value.ToString(Format, CultureInfo.InvariantCulture);
}
