using System.Globalization;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Localisation;

namespace Numora.Grants.Flights;

/// <summary>The total of one reward: pops and counts with everything that arrives.</summary>
internal sealed class RewardItem : Component
{
    private int _score;

    /// <summary>Lets the total pop.</summary>
    public required FeedbackPlayer Player { get; init; }

    public required VelkoText Text { get; init; }

    /// <summary>Where rewards arrive.</summary>
    public required Node Landing { get; init; }

    /// <summary>Brings the item in, or away, by its first scale step.</summary>
    public FeedbackPlayer? ObjectFeedbackPlayer { get; init; }

    public void PlayAnimation()
    {
        Node.SetActive(true);
        Player.Play();
    }

    public void IncrementText(int delta) => SetText(_score + delta);

    public void SetText(int value)
    {
        _score = value;
        Text.Text = value.ToString(CultureInfo.InvariantCulture);
    }

    public void PlayScaleAnim(float init, float final)
    {
        Node.SetActive(true);
        if (ObjectFeedbackPlayer?.Step<ScaleStep>() is { } scale)
            (scale.RemapZero, scale.RemapOne) = (init, final);
        ObjectFeedbackPlayer?.Play();
    }

    protected override void OnCreated() => SetText(_score);
}
