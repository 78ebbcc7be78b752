/*
 * Shows what a level earned beside a running meter, and multiplies it once a rewarded film has
 * been watched. Initialize writes the multipliers and the level's amounts; the multiply button
 * stops the meter and leads through TryW2E to Grant. The level's own amounts are treated as
 * already given, so Grant adds only the difference. The popup may close while something is
 * awaited, so its nodes are touched after that only if it is still alive.
 */
using System.Globalization;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Store.Multiplier;

/// <summary>Multiplies the rewards of a level for a film, and grants what is added.</summary>
internal sealed class W2EGatchaPopup : QuorrelPopup
{
    private const float BeforeFilm = 0.3f;
    private const float AfterGrant = 2;

    private W2EGatchaPopupData _data = null!;
    /// <summary>
    /// The coins held before this level's reward: 520 in the inventory with 20 from the level make
    /// 500. Report sends it, so Initialize sets it before the first report.
    /// </summary>
    private int _walletBalance;

    public MultiplierAmounts Amounts { get; set; } = null!;

    public MultiplierMeter Meter { get; set; } = null!;

    /// <summary>
    /// The index is the field's number from the left, as RewardMultipliers.Of takes it.
    /// </summary>
    public IReadOnlyList<VelkoText> MultiplierTexts { get; set; } = [];

    /// <summary>Meter and buttons.</summary>
    public Node InitialUI { get; set; } = null!;

    /// <summary>The plate that takes their place.</summary>
    public PartView GrantedRewardMultiplierBg { get; set; } = null!;

    public VelkoText GrantedRewardMultiplierText { get; set; } = null!;

    public VelkoButton MultiplyButton { get; set; } = null!;

    public VelkoButton ContinueButton { get; set; } = null!;

    /// <summary>1 until a film has been watched to its end.</summary>
    public float RewardMultiplier { get; private set; } = 1;

    private static InventoryManager Inventory => DependencyProvider.Get<InventoryManager>();

    public override void Initialize(ZumScreenData? data)
    {
        _data = (W2EGatchaPopupData)data!;
        for (var field = 0; field < MultiplierTexts.Count; field++)
            MultiplierTexts[field].Text = Name(RewardMultipliers.Of(_data.Kind, field));
        Amounts.Show(_data);
        // The meter tells of its first 24 changes of field, three swings of 2 * 4 steps, and then
        // runs on in silence.
        Meter.FieldChanged = PlayMeterSound;
        _walletBalance = Inventory.GetCountForItem(NumoraInventory.Coins) - _data.CoinsCount;
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void OnMultiplyBtnClick()
    {
        // Comes first, because a stopped meter ignores Swing: the field read here is still the
        // same when Grant takes the plate's colour from it. After an unfinished film the meter
        // stays stopped, so another press gets the same multiplier.
        Meter.Stop();
        var multiplier = RewardMultipliers.Of(_data.Kind, Meter.Field);
        Report(TrackingConstants.TRACK_W2E);
        DialogTrack.Add(
            o: GameTrackingConstants.TRACK_W2E_OUTRO_REWARDS,
            f: $"{_data.CoinsCount}_{_data.StarsCount}_{_data.WaterCount}",
            g: multiplier.ToString(CultureInfo.InvariantCulture),
            s: $"{_walletBalance}");
        TryW2E(multiplier).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public void OnContinueClick()
    {
        Report(GameTrackingConstants.TRACK_NOT_NOW);
        Close();
    }

    /// <summary>
    /// Formatted without regard to the computer's culture, so that 1.5 reaches the localisation as
    /// "x1.5" and never with a comma.
    /// </summary>
    private static string Name(float multiplier) =>
        LocalizationManager.LocalizeNumber(string.Create(CultureInfo.InvariantCulture, $"x{multiplier}"));

    private static void PlayMeterSound() =>
        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.MeterAudioClipName);

    private async Task TryW2E(float multiplier)
    {
        MultiplyButton.Interactable = ContinueButton.Interactable = false;
        await Delay.Seconds(BeforeFilm);
        // A watched film is paid even if the popup has gone meanwhile; Grant checks for that only
        // after giving the rewards.
        if (await RewardedVideo.Watch(GameTrackingConstants.TRACK_W2E_OUTRO))
            await Grant(multiplier);
        else if (this.Alive())
            MultiplyButton.Interactable = ContinueButton.Interactable = true;
    }

    private async Task Grant(float multiplier)
    {
        RewardMultiplier = multiplier;
        // With 7 of each and a multiplier of 1.5, coins round 3.5 to 4, water cuts 3.5 to 3, and
        // stars cut 10.5 to 10 and take off 7, which leaves 3. Half a coin goes to the even
        // number, so 2.5 would give 2.
        var coins = (int)MathF.Round((multiplier - 1) * _data.CoinsCount, MidpointRounding.ToEven);
        var water = (int)((multiplier - 1) * _data.WaterCount);
        var stars = (int)(multiplier * _data.StarsCount) - _data.StarsCount;
        Inventory.AddToInventory(NumoraInventory.Coins, coins, GameTrackingConstants.TRACK_W2E_OUTRO);
        DependencyProvider.Get<SignalBus>().Fire(new GrantChapterProgressSignal(water));
        DependencyProvider.Get<SignalBus>().Fire(new WeeklyBotLeaderboardIncrementPlayerScoreSignal(stars));
        if (!this.Alive())
            return;

        InitialUI.SetActive(false);
        GrantedRewardMultiplierBg.Part = MultiplierMeter.Face(MultiplierMeter.ColourOf(Meter.Field), isLit: true);
        GrantedRewardMultiplierText.Text = Name(multiplier);
        GrantedRewardMultiplierText.Colour = Theme.Style.Button[MultiplierMeter.ColourOf(Meter.Field)].Text;
        GrantedRewardMultiplierBg.Node.SetActive(true);
        Amounts.CountUp(_data, coins, water, stars);
        await Tween.Wait(this, Theme.Style.Motion.CountUp + AfterGrant);
        if (this.Alive())
            Close();
    }

    private void Report(string f) => DialogTrack.Add(o: GameTrackingConstants.TRACK_W2E_OUTRO, f: f, s: $"{_walletBalance}");
}

/// <param name="waterCount">Chapter progress; none after a daily challenge.</param>
internal sealed class W2EGatchaPopupData(int starsCount, int coinsCount, int waterCount, KindOfPlay kind) : ZumScreenData
{
    public int StarsCount { get; } = starsCount;

    public int CoinsCount { get; } = coinsCount;

    public int WaterCount { get; } = waterCount;

    public KindOfPlay Kind { get; } = kind;
}
