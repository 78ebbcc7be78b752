using Engine.Scene;

namespace Tolvane.Mechanics.Bubbles;

/// <summary>A reward that floats by from time to time.</summary>
public interface IBubble : IDisposable
{
    void Initialize();

    /// <summary>It is asked again and again whether it wants to come.</summary>
    void AttemptPeriodicShow();
}

/// <summary>How a bubble looks.</summary>
public abstract class BubbleBehaviour : Component
{
    public abstract void Initialize(IBubble sampleBubble, bool isFreeBubble, long lifeTime);

    public abstract void OnBubbleClicked();

    public abstract void Hide();
}
