using Engine.Motion.Feedbacks;
using Tolvane.Grants;

namespace Numora.Grants.Flights;

/// <summary>A counter that counts up a second after its items were granted, when the first of them arrive.</summary>
internal abstract class CountingElement : InventoryElement
{
    private const float Delay = 1;

    private bool _isHeld;

    public required FeedbackPlayer FeedbackPlayer { get; init; }

    /// <summary>Shows what the player had before, until <see cref="Release"/>.</summary>
    /// <param name="coming">What is granted already and has yet to be seen.</param>
    public void Hold(int coming)
    {
        _isHeld = true;
        Show(GetCount() - coming);
    }

    public void Release()
    {
        if (!_isHeld)
            return;

        _isHeld = false;
        UpdateWithAnim();
    }

    public override void UpdateWithAnim()
    {
        if (_isHeld)
            return;
        if (FeedbackPlayer.Step<CountStep>() is not { } step)
        {
            SetUi();
            return;
        }

        (step.From, step.To) = (ShownCount, GetCount());
        ShownCount = GetCount();
        FeedbackPlayer.InitialDelay = Delay;
        FeedbackPlayer.Play();
    }
}
