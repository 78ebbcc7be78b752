/*
 * Runs the pill that trades a film for coins. The count of films left and the countdown belong to
 * the manager's refilling feature; the button listens to it while enabled and redraws on its
 * events. A press leads to the film while the count is above zero, and otherwise to a toaster with
 * the time left. After a watched film one is deducted, the coins are granted and the pill is drawn
 * again.
 */
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Economy;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy.RefillingVideos;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Play.CoinOffer;

/// <summary>Gives coins for a film, beside the board. Used up, it is grey and tells when the next one comes.</summary>
internal sealed class GameBoardW2ECoinButton : Component
{
    private const string DEFAULT_TIMER_TEXT = "Free";
    private const float UsedUpAlpha = 0.5f;

    private readonly GameBoardW2ECoinManager _manager = DependencyProvider.Get<GameBoardW2ECoinManager>();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    /// <summary>
    /// Set while the toaster is up, so that repeated presses on a grey pill do not stack more of
    /// them.
    /// </summary>
    private bool _isToasterShown;

    public required VelkoText TimerText { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>Takes the colour from the whole pill.</summary>
    public required IReadOnlyList<Greyscale> GrayScale { get; init; }

    private RefillingW2EFeature Counter => _manager.GbW2ECoinRefillingFeature;

    /// <summary>
    /// Reads the countdown afresh at each use; without one it formats 0 seconds.
    /// </summary>
    private string TimeLeft => TimeFormat.GetTimerStringWithFormat(Counter.CountDownEvent?.RemainingTime ?? 0, TimeFormatEnum.XDHXMS);

    public void OnButtonClicked()
    {
        // The count is read at the press itself. A grey pill still takes presses, which is how the
        // player gets the toaster.
        if (_manager.GetRemainingCount() > 0)
            TryW2E().FireAndForgetSafeAsync(Dudodu.Instance);
        else if (!_isToasterShown)
            TellWait().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    protected override void OnEnabled()
    {
        _signalBus.Register<LevelCompleteSignal>(OnLevelComplete);
        Counter.OnRemainingCountChanged += OnRemainingCountChanged;
        Counter.OnTimerChanged += OnTimerChanged;
        // Changes made while the pill was disabled raised no call here, so it is drawn from the
        // current count.
        SetupUi();
    }

    /// <summary>
    /// Mirrors OnEnabled; a handler left out here would be registered twice after the next
    /// enabling.
    /// </summary>
    protected override void OnDisabled()
    {
        _signalBus.Unregister<LevelCompleteSignal>(OnLevelComplete);
        Counter.OnRemainingCountChanged -= OnRemainingCountChanged;
        Counter.OnTimerChanged -= OnTimerChanged;
    }

    private void OnLevelComplete(LevelCompleteSignal signal) => Node.SetActive(false);

    private void OnRemainingCountChanged(int left) => SetupUi();

    private void OnTimerChanged(long seconds)
    {
        // While films are left the countdown may still tick, and its time must not replace the
        // word that offers the film.
        if (_manager.GetRemainingCount() <= 0)
            ShowTime();
    }

    private void SetupUi()
    {
        var isUsedUp = _manager.GetRemainingCount() <= 0;
        CanvasGroup.Alpha = isUsedUp ? UsedUpAlpha : 1;
        foreach (var grey in GrayScale)
            grey.Amount = isUsedUp ? 1 : 0;
        // Without a countdown there is no time to tell, so a used-up pill stays grey but keeps the
        // default text.
        if (isUsedUp && Counter.CountDownEvent != null)
        {
            ShowTime();
            return;
        }

        TimerText.ShouldLocalise = true;
        TimerText.SetText(DEFAULT_TIMER_TEXT);
    }

    private void ShowTime()
    {
        // The time is finished text and no key to translate, so localising goes off before it is
        // set; SetupUi turns it on again for the default word.
        TimerText.ShouldLocalise = false;
        TimerText.Text = TimeLeft;
    }

    private async Task TellWait()
    {
        _isToasterShown = true;
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_JIGSAW_W2E_TOASTER, f: TrackingConstants.TRACK_VIEW);
        // The time is put into the message once, when the toaster opens, and does not count down
        // there.
        await DependencyProvider.Get<ScreenManager>().ShowToaster(LocalizationManager.Localize("Next reward will unlock in {0}", TimeLeft));
        _isToasterShown = false;
    }

    private async Task TryW2E()
    {
        // A film that does not earn its reward costs nothing: neither the count nor the coins
        // change.
        if (!await RewardedVideo.Watch(GameTrackingConstants.TRACK_GAMEBOARD_W2E_COIN))
            return;

        Counter?.Deduct(1);
        Grant();
        // The pill may have gone during the film. Deducting and granting do not need it, so the
        // player still gets the coins and only the drawing is skipped.
        if (this.Alive())
            SetupUi();
    }

    private static void Grant()
    {
        var coins = new InventoryGrantItem(GameBoardW2ECoinManager.RewardCount, NumoraInventory.Coins);
        // The popup begins with what the player has, less this.
        DependencyProvider.Get<InventoryManager>().AddToInventory(coins, GameTrackingConstants.TRACK_GAMEBOARD_W2E_COIN);
        GrantPopups.Open(new GenericGrantPopupData(coins, 0) { TrackG = GameTrackingConstants.TRACK_GAMEBOARD_W2E_COIN });
    }
}
