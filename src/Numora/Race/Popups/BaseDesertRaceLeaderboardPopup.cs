using Numora.Race.Lanes;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.Race.Popups;

/// <summary>The lanes of a race: whoever has made progress since they were last on show walks it now.</summary>
internal abstract class BaseDesertRaceLeaderboardPopup : QuorrelPopup
{
    public const string Invitation = "Complete {0} levels before others to win awesome rewards!";

    private SignalBus _signalBus = null!;

    public VelkoText TimerText { get; set; } = null!;

    public VelkoText TargetText { get; set; } = null!;

    public DesertRacePlayerProgressBar PlayerLane { get; set; } = null!;

    /// <summary>From above.</summary>
    public IReadOnlyList<DesertRaceProgressBar> BotLanes { get; set; } = [];

    protected DesertRaceController Race { get; private set; } = null!;

    /// <summary>The race has only just begun.</summary>
    protected virtual bool IsNewGame => false;

    /// <summary>Who comes in as one of the first three can take the chest here.</summary>
    protected virtual bool OffersChest => false;

    /// <summary>By participant; the player is 0.</summary>
    protected Dictionary<int, DesertRaceProgressBar> ProgressBars { get; } = [];

    private DesertRaceLeaderboardManager Runners => Race.DesertRaceLeaderboardManager!;

    public override void Initialize(ZumScreenData? data)
    {
        Race = DependencyProvider.Get<DesertRaceController>();
        _signalBus = DependencyProvider.Get<SignalBus>();
        TargetText.SetText(Invitation, Race.Target);
        ShowTime(Race.EventRemainingTime);
        if (Race.DesertRaceLeaderboardManager?.GetPlayerData() == null)
            return;

        CreateLanes();
        SetRanks();
        Race.OnEventTimerChangedAction += ShowTime;
        _signalBus.Register<DesertRaceChangeScoreUISignal>(OnScoreUpdated);
        foreach (var lane in ProgressBars.Values)
            lane.StartCamelWalkAnim(force: false);
    }

    public override void DoBeforeClose()
    {
        Race.OnEventTimerChangedAction -= ShowTime;
        _signalBus.Unregister<DesertRaceChangeScoreUISignal>(OnScoreUpdated);
    }

    /// <summary>Of bots that have come in since the last look, the earlier one is noted first, and leads.</summary>
    private void CreateLanes()
    {
        Create(PlayerLane, 0, "You", Runners.GetPlayerScore(), isNewGame: false);
        foreach (var (lane, bot) in BotLanes.Zip(Runners.GetBotsOrderList(isNewGame: false)).OrderBy(pair => Race.GetBotArrivalTime(pair.Second.BotPosition)))
            Create(lane, bot.BotPosition, bot.BotName, (int)Race.GetBotScore(bot.BotPosition), IsNewGame);
    }

    /// <summary>What was shown once stays: a bot whose times were drawn anew waits there until it has caught up with itself.</summary>
    private void Create(DesertRaceProgressBar lane, int participant, string name, int score, bool isNewGame)
    {
        var shown = Runners.Find(participant)?.PlayerPreviousProgress ?? 0;
        var now = Math.Max(shown, score);
        _signalBus.Fire(new DesertRaceScoreUpdatedSignal(participant, now, ShouldScoreUiUpdate: false));
        lane.Initialize(participant, name, shown, now, Race, OffersChest && Runners.HasWon, isNewGame);
        ProgressBars[participant] = lane;
    }

    private void OnScoreUpdated(DesertRaceChangeScoreUISignal signal) => SetRanks();

    private void SetRanks()
    {
        foreach (var (index, (participant, _)) in Runners.Ranked.ToList().Index())
        {
            ProgressBars.GetValueOrDefault(participant)?.SetRank(index + 1);
            Runners.SetPlayerRank(participant, index + 1);
        }
    }

    private void ShowTime(long seconds) => TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);
}
