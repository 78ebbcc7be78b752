/*
 * Turns the jumps of the boot's progress into a steady movement. Progress arrives through
 * BootDependencyEvents and queues up as targets; OnUpdate moves the bar a step towards the current
 * one and renews the text. At 100 the bar raises OnLoadingBarUiCompleted, for which the bootloader
 * may be waiting to close the splash. A restart empties the queue, runs the bar to 0 and reports
 * OnLoadingBarUiRestartComplete. Initialize has to come first, since it subscribes to the events.
 */
using Engine.Hosting;
using Engine.Scene;
using Engine.Widgets;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Tracking;

namespace Tolvane.Boot;

/// <summary>
/// Follows the progress of the boot at its own pace and tells when it shows 100. Before a restart it runs back to 0.
/// </summary>
public sealed class LoadingBar : Component
{
    private const int Full = 100;
    private const float PercentPerDot = 10;

    /// <summary>
    /// Ascending, and above _target; OnProgressChanged keeps it so.
    /// </summary>
    private readonly Queue<int> _targets = [];
    private int _target;
    private float _currentProgress;
    private int _dots;
    private bool _restartInProgress;

    /// <summary>The bar of this start has shown 100.</summary>
    public static bool FiredUiEvent { get; private set; }

    public required Slider Slider { get; init; }

    /// <summary>Says what the boot is doing.</summary>
    public required VelkoText ProgressText { get; init; }

    public VelkoText? PercentageText { get; init; }

    /// <summary>Per cent a second.</summary>
    public float RateOfChange { get; init; } = 30;

    /// <summary>Per cent a second, on the way back.</summary>
    public float RestartRateOfChange { get; init; } = 50;

    /// <summary>Lets up to three dots run behind the text.</summary>
    public bool Dots { get; init; }

    /// <summary>Spread evenly over the bar; the last one belongs to its end.</summary>
    public IReadOnlyList<string> ProgressTexts { get; init; } =
        ["Loading", "Signing You In", "Fetching Saved Game Data", "Fetched Saved Game", "Almost there", "Done!"];

    public string RestartText { get; init; } = "Restarting! Hold On!";

    /// <summary>
    /// Rounded, so a target counts as reached from about half a per cent away: 99.6 shows 100.
    /// </summary>
    private int Shown => (int)MathF.Round(_currentProgress);

    public void Initialize()
    {
        // Lets Initialize be called again: without it each event would be handled twice.
        Unsubscribe();
        BootDependencyEvents.OnLoadingBarProgressChanged += OnProgressChanged;
        BootDependencyEvents.OnLoadingBarUiRestart += OnStartRestart;
        _targets.Clear();
        FiredUiEvent = false;
        // Reaches this bar too, but 0 is not above the target, so it is tracked and not queued.
        BootDependencyEvents.OnLoadingBarProgressChanged?.Invoke(0);
    }

    protected override void OnEnabled() => TrackVisibility(TrackingConstants.TRACK_VIEW);

    protected override void OnDisabled()
    {
        // Nobody may wait for a bar that cannot be seen to run back, nor for one that was on its way.
        BootDependencyEvents.OnLoadingBarUiRestart -= OnStartRestart;
        if (_restartInProgress)
            EndRestart();
        TrackVisibility(TrackingConstants.TRACK_CLOSE);
    }

    protected override void OnDestroyed() => Unsubscribe();

    protected override void OnUpdate()
    {
        // The restart goes first: a bar that shows 100 would otherwise stay with Complete and not
        // run back.
        if (_restartInProgress)
            RunBack();
        else if (Shown == Full)
            Complete();
        else
            RunOn();
    }

    private static void TrackVisibility(string what) =>
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, o: TrackingConstants.TRACK_LOADING_SCREEN, f: what);

    private static void TrackBar(string p, string c) => Track.AddTracking(TrackingConstants.TRACK_LOADING_BAR, p, c);

    private static void Complete()
    {
        // OnUpdate comes here again in later frames at 100, and the flag lets only the first
        // through. It is raised before the event, so that listeners already read it as true.
        if (FiredUiEvent)
            return;
        FiredUiEvent = true;
        BootDependencyEvents.OnLoadingBarUiCompleted?.Invoke();
        TrackBar(TrackingConstants.TRACK_PROGRESS_CHANGE, TrackingConstants.TRACK_COMPLETE);
    }

    private void Unsubscribe()
    {
        BootDependencyEvents.OnLoadingBarProgressChanged -= OnProgressChanged;
        BootDependencyEvents.OnLoadingBarUiRestart -= OnStartRestart;
    }

    private void OnProgressChanged(int newProgress)
    {
        // Compared with the last target waiting, or with _target when none is. With 40 waiting, 30
        // is dropped and 60 is added; both are tracked.
        if (newProgress > _targets.LastOrDefault(_target))
            _targets.Enqueue(newProgress);
        TrackBar(TrackingConstants.TRACK_PROGRESS_CHANGE, newProgress.ToString());
    }

    private void OnStartRestart()
    {
        _restartInProgress = true;
        TrackBar(TrackingConstants.TRACK_RESTART, TrackingConstants.TRACK_START);
    }

    private void RunOn()
    {
        // The next target is taken only when the present one is shown, so 20 and 100 arriving
        // together are still reached one after the other.
        if (Shown == _target && _targets.TryDequeue(out var next))
            _target = next;
        Move(_target, RateOfChange);
        if (_target == 0)
            return;

        // Six texts give segments of 100 / 5 = 20, so 45 per cent picks index 2. The remainder
        // keeps the index inside the list: a single text has a segment of 100, and at 100 the
        // index 1 becomes 0. The list must hold at least one text. The dots go from 0 to 3: 28 per
        // cent gives 2.8, hence three, and 30 gives none.
        var segment = Math.Max(1, Full / Math.Max(1, ProgressTexts.Count - 1));
        Say(ProgressTexts[(int)(_currentProgress / segment) % ProgressTexts.Count], (int)MathF.Round(_currentProgress / PercentPerDot % 3));
    }

    private void RunBack()
    {
        // Done on each frame of the way back, so progress reported meanwhile is dropped.
        _targets.Clear();
        _target = 0;
        Move(0, RestartRateOfChange);
        Say(RestartText);
        if (_currentProgress <= 0)
            EndRestart();
    }

    private void EndRestart()
    {
        _restartInProgress = false;
        BootDependencyEvents.OnLoadingBarUiRestartComplete?.Invoke();
        TrackBar(TrackingConstants.TRACK_RESTART, TrackingConstants.TRACK_COMPLETE);
    }

    private void Move(int target, float rate)
    {
        var step = rate * GameHost.Require().Clock.Delta;
        // Goes at most one step and not past the target: with a step of 3, 98 becomes 100, not
        // 101. The way back therefore ends at exactly 0. The rate must not be negative, as Clamp
        // throws when its lower bound exceeds the upper.
        _currentProgress += Math.Clamp(target - _currentProgress, -step, step);
        Slider.Value = _currentProgress / Full;
        if (PercentageText != null)
            PercentageText.Text = $"{Shown}%";
    }

    private void Say(string text, int dots = 0)
    {
        if (!Dots)
            dots = 0;
        // The dots are compared apart from the key, because they are appended to the shown text
        // only after SetText.
        if (ProgressText.LocalizationKey == text && _dots == dots)
            return;

        _dots = dots;
        ProgressText.SetText(text);
        ProgressText.Text += new string('.', dots);
    }
}
