using System.Numerics;
using Engine.Running;

namespace Engine.Motion.Feedbacks;

public sealed partial class FeedbackPlayer
{
    private FeedbackRun? _run;
    private bool _isInitialized;

    /// <summary>Runs at the end of each play; see <see cref="RemoveCompletionListeners"/>.</summary>
    public event Action? Completed;

    public bool IsPlaying => _run != null;

    /// <summary>Has been started at least once.</summary>
    public bool HasPlayed { get; private set; }

    /// <summary>Seconds from the start to the completion, initial delay included; endless steps count once.</summary>
    public float TotalDuration => (InitialDelay + new FeedbackSchedule(_steps).Length) * TimeMultiplier;

    public void RemoveCompletionListeners() => Completed = null;

    /// <summary>Notes initial values; the first play does it when nobody did.</summary>
    public void Initialize()
    {
        _isInitialized = true;
        foreach (var step in _steps)
            step.Initialize(this);
    }

    /// <param name="position">Handed to the steps, for those that start something at a place.</param>
    /// <param name="intensity">Strengthens shakes and the like.</param>
    public void Play(Vector3? position = null, float intensity = 1) =>
        Start(Direction == FeedbackDirection.BottomToTop, position ?? Vector3.Zero, intensity);

    public void PlayReverse() => Start(Direction == FeedbackDirection.TopToBottom, Vector3.Zero, 1);

    /// <summary>Ends here; completion does not run.</summary>
    public void Stop()
    {
        var run = _run;
        _run = null;
        run?.Stop();
    }

    /// <summary>
    /// Gives every step its final value and runs the completion once, also during the initial delay. A player that never
    /// played is played first; one that has finished stays as it is.
    /// </summary>
    public void SkipToEnd()
    {
        if (_run == null && !HasPlayed)
            Play();
        _run?.SkipToEnd();
    }

    public void RestoreInitialValues()
    {
        if (!_isInitialized)
            return;

        for (var i = _steps.Count - 1; i >= 0; i--)
            if (_steps[i].Active)
                _steps[i].RestoreInitialValues();
    }

    internal void Finish(FeedbackRun run)
    {
        if (_run != run)
            return;

        _run = null;
        Guarded.RunAll(Completed, this);
    }

    private void Start(bool backwards, Vector3 position, float intensity)
    {
        if (!IsActiveAndEnabled || _run?.HoldsOffReplay == true)
            return;

        if (!_isInitialized)
            Initialize();
        if (IsPlaying)
        {
            Stop();
            RestoreInitialValues();
        }

        HasPlayed = true;
        _run = new FeedbackRun(this, new FeedbackSchedule(_steps, backwards), position, intensity);
        Part<MotionRunner>.Require().Add(_run);
        _run.MoveTo(0);
    }
}
