using System.Numerics;

namespace Engine.Motion;

public sealed partial class FeedbackPlayer
{
    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Has been started at least once.</summary>
    public bool HasPlayed => throw new NotImplementedException();

    /// <summary>Seconds from the start to the completion, initial delay included.</summary>
    public float TotalDuration => throw new NotImplementedException();

    /// <summary>Runs at the end of each play; see <see cref="RemoveCompletionListeners"/>.</summary>
    public event Action? Completed;

    public void RemoveCompletionListeners() => Completed = null;

    private void RaiseCompleted() => Completed?.Invoke();

    /// <summary>Notes initial values; the first play does it when nobody did.</summary>
    public void Initialize() => throw new NotImplementedException();

    public void Play(Vector3? position = null, float intensity = 1) => throw new NotImplementedException();

    public void PlayReverse() => throw new NotImplementedException();

    /// <summary>Ends here; completion does not run.</summary>
    public void Stop() => throw new NotImplementedException();

    /// <summary>Gives every step its final value and runs the completion once, also during the initial delay.</summary>
    public void SkipToEnd() => throw new NotImplementedException();

    public void RestoreInitialValues() => throw new NotImplementedException();

    /// <summary>Plays and ends with the completion; a stop ends the task too.</summary>
    public Task PlayAsync() => throw new NotImplementedException();
}
