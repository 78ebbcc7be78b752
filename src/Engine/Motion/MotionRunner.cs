namespace Engine.Motion;

/// <summary>Advances tweens, sequences and feedback players once a frame.</summary>
internal sealed class MotionRunner
{
    public void Step()
    {
    }

    public void Clear()
    {
    }
}
