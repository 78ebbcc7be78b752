using Engine.Motion.Feedbacks;
using Engine.Scene;

namespace Tolvane.Sequences.Kit;

/// <summary>
/// Lets its node come and go. The later call wins: what is shown while it still goes away stays.
/// </summary>
public abstract class BaseAnimComponent : Component
{
    public required FeedbackPlayer MmPlayer { get; init; }

    public virtual void Initialize()
    {
    }

    /// <summary>Shows the node and ends whatever it was doing.</summary>
    protected void Appear()
    {
        Halt();
        Node.SetActive(true);
    }

    protected void Vanish()
    {
        Halt();
        Node.SetActive(false);
    }

    protected void PlayThenVanish()
    {
        MmPlayer.Completed += Vanish;
        MmPlayer.Play();
    }

    protected void Halt()
    {
        MmPlayer.Stop();
        MmPlayer.Completed -= Vanish;
    }
}
