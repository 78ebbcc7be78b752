/*
 * Decides which event buttons are seen on the home screen and reports their names. BeginWithEvents
 * fetches the controllers and fills the screen; PopulateUi then asks the features again after a
 * closed popup and before a report. Each answer ends in Show, which switches the node and notes
 * the name for tracking. The jigsaw takes longer, as its pictures may have to be fetched, so its
 * button is settled by a task that can end after the screen has been left. Adwall and jigsaw also
 * call back through events, which OnDisabled gives up.
 */
using System.Text;
using Engine.Scene;
using Numora.BonusPuzzle;
using Numora.Constants;
using Numora.Home.Events;
using Numora.Jigsaw;
using Numora.Quests;
using Numora.Race;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.CrossPromotion;
using Tolvane.Screens;

namespace Numora.Home;

/// <summary>Which live features have a button. Asked anew whenever a popup has closed.</summary>
internal sealed partial class HomeScreen
{
    /// <summary>
    /// Filled by Show with a '_' after each name: "Dlr_Leaderboard_" is reported as
    /// "Dlr_Leaderboard".
    /// </summary>
    private readonly StringBuilder _activeIconNamesForTracking = new();
    private QivJigsawController? _jigsaw;
    private AdwallManager? _adwall;

    public DlrButton DlrButton { get; set; } = null!;

    public LeaderBoardButton LeaderBoardButton { get; set; } = null!;

    public DesertRaceButton DesertRaceButton { get; set; } = null!;

    public AdwallButton AdwallButton { get; set; } = null!;

    public JigsawButton JigsawButton { get; set; } = null!;

    public BonusPuzzleButton BonusPuzzleBtn { get; set; } = null!;

    public VureRivuroButton VureRivuroButton { get; set; } = null!;

    private static DesertRaceController? Race => DependencyProvider.TryGetInstance<DesertRaceController>();

    protected override void OnDisabled()
    {
        // Taking away a handler that was not added does nothing, so it does not matter whether
        // WaitForNextEvent ever ran.
        if (_jigsaw != null)
            _jigsaw.OnCooldownTimerEndedAction -= SetJigsawBtn;
        if (_adwall != null)
            _adwall.OnAdwallActivated -= SetAdwallBtn;
    }

    private void BeginWithEvents()
    {
        _jigsaw = DependencyProvider.TryGetInstance<QivJigsawController>();
        _adwall = DependencyProvider.TryGetInstance<AdwallManager>();
        if (_adwall != null)
            _adwall.OnAdwallActivated += SetAdwallBtn;
        PopulateUi();
        KeepWonPictures().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void ReportIcons()
    {
        // Other passes of PopulateUi append too; without clearing, their names would be reported
        // again.
        _activeIconNamesForTracking.Clear();
        PopulateUi();
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_HOME_SCREEN_ICONS, f: _activeIconNamesForTracking.ToString().TrimEnd('_'));
    }

    private void OnPopupClosed(PopupClosedSignal signal) => PopulateUi();

    private void PopulateUi()
    {
        Show(DlrButton, true, "Dlr");
        Show(LeaderBoardButton, true, "Leaderboard");
        // The comparison rests on the order of RaceStateEnum: InProgress and what is declared with
        // a higher value keep the button, even when the race is no longer active. Without a
        // controller it is hidden.
        Show(DesertRaceButton, Race is { } race && (race.IsDesertRaceActive || race.RaceCurrentState >= RaceStateEnum.InProgress), "DesertRace");
        SetJigsawBtn();
        SetAdwallBtn();
        // Without a handler the answer is null, which is not false, so the button stays hidden. It
        // has no tracking name and is left out of the report.
        Show(BonusPuzzleBtn, DependencyProvider.TryGetInstance<BonusPuzzleHandler>()?.IsBonusPuzzleLocked() == false);
        BonusPuzzleBtn.SetButtonState(isFromGameEndScreen: false);
        Show(VureRivuroButton, DependencyProvider.TryGetInstance<VureRivuroFeatureController>()?.IsFeatureUnlocked() == true, "VureRivuro");
        _adwall?.PreloadVideoForFirstPriorityGame();
    }

    private void SetAdwallBtn() => Show(AdwallButton, _adwall?.IsAdwallActive() == true && _adwall.IsFeatureUnlocked, "Adwall");

    private void SetJigsawBtn()
    {
        if (_jigsaw?.IsFeatureUnlocked() == true)
            CheckAndShowJigsawButton(_jigsaw).FireAndForgetSafeAsync(Dudodu.Instance);
        else
            Show(JigsawButton, false);
    }

    /// <summary>The button waits for the event's pictures, and between two events for the next one.</summary>
    private async Task CheckAndShowJigsawButton(QivJigsawController jigsaw)
    {
        // The button is hidden while pictures are missing. This pass ends with the download; a
        // later one finds them and shows the button.
        if (!await jigsaw.IsCurrentJigsawEventDownloaded())
        {
            Show(JigsawButton, false);
            await jigsaw.DownloadJigsawEvent();
            return;
        }

        // The screen may have been left during the wait. The same is asked again below, after the
        // level has loaded.
        if (!IsActiveAndEnabled)
            return;

        if (jigsaw.IsEventTimerActive)
            await jigsaw.LoadJigsawLevel();
        else
            WaitForNextEvent(jigsaw);
        if (IsActiveAndEnabled)
            Show(JigsawButton, jigsaw.IsEventTimerActive, "Jigsaw");
    }

    /// <summary>Every closed popup comes by here; one subscription is enough.</summary>
    private void WaitForNextEvent(QivJigsawController jigsaw)
    {
        // Removing first keeps the handler in the list once, however often this runs; otherwise
        // one cooldown would start several checks.
        jigsaw.OnCooldownTimerEndedAction -= SetJigsawBtn;
        jigsaw.OnCooldownTimerEndedAction += SetJigsawBtn;
    }

    /// <summary>The pictures of every event in which the player has completed one stay on the device.</summary>
    private async Task KeepWonPictures()
    {
        // ToList takes a copy of the keys, so that the completed puzzles may change during the
        // waits without breaking the loop. Without a controller the list is empty, which is why
        // the body can rely on _jigsaw.
        foreach (var eventIndex in _jigsaw?.GetJigsawPuzzlesCompleted().Keys.ToList() ?? [])
            if (!await _jigsaw!.IsJigsawEventDownloaded(eventIndex))
                _jigsaw.DownloadJigsawEvent(eventIndex).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void Show(BaseEventButton button, bool shown, string? trackName = null)
    {
        // A task may come here after its button has been destroyed.
        if (!button.Node.Alive())
            return;

        button.Node.SetActive(shown);
        if (shown && trackName != null)
            _activeIconNamesForTracking.Append(trackName).Append('_');
    }
}
