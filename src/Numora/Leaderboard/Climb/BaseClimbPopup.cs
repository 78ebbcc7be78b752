using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Look.Painters;
using Numora.Screens;
using Numora.Screens.Scenes;
using Tolvane.Common;
using Tolvane.Grants.Flights;
using Tolvane.Leaderboards;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Leaderboard;

/// <summary>
/// How far what was just earned carries the player: it flies into his row, and the row climbs. The popup closes by itself;
/// a tap shows the end at once, another one closes. Which leaderboard it is, and how its rows look, is up to the popup.
/// </summary>
internal abstract partial class BaseClimbPopup : QuorrelPopup
{
    private readonly CancellationTokenSource _life = new();
    private RankClimb? _climb;
    private Skipping _show = null!;
    private bool _isAnimCompleted;

    public RowList List { get; set; } = null!;

    public VelkoText TimerText { get; set; } = null!;

    /// <summary>What was earned, on its way.</summary>
    public PooledItemFlyCollectRoutineAnimation Stars { get; set; } = null!;

    protected GameOverLeaderBoardPopupData Data { get; private set; } = null!;

    /// <summary>The player's row before.</summary>
    protected LeaderboardPanelData Old { get; private set; } = null!;

    /// <summary>The player's row after.</summary>
    protected LeaderboardPanelData New { get; private set; } = null!;

    /// <summary>The player's row in the air.</summary>
    protected abstract RaisedPart LiftedPart { get; }

    protected abstract RaisedPart LandedPart { get; }

    private WeeklyBotLeaderboardPlayerRankPanel Player => List.Own!.Get<WeeklyBotLeaderboardPlayerRankPanel>()!;

    public override void Initialize(ZumScreenData? data)
    {
        Data = (GameOverLeaderBoardPopupData)data!;
        Old = Data.OldPanels.First(row => row.IsCurrentPlayer);
        New = Data.NewPanels.First(row => row.IsCurrentPlayer);
        _show = new Skipping(_life.Token);
        ShowRows();
        SendTracking(TrackingConstants.TRACK_VIEW);
        FireAnimTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow() => Play().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);

    public override void DoBeforeClose() => _life.Cancel();

    public void OnTapToContinue()
    {
        if (_isAnimCompleted)
        {
            if (!CanClose)
                return;

            SendTracking(GameTrackingConstants.TRACK_CONTINUE);
            Close(ScreenAnimationType.None);
            return;
        }

        FireAnimTracking(GameTrackingConstants.TRACK_SKIP);
        _show.Skip();
        Tween.StopAll(this);
        ShowEnd();
    }

    /// <summary>A tap may close it now.</summary>
    protected virtual bool CanClose => true;

    /// <summary>It does not wait for anything that would be shown here.</summary>
    protected virtual bool ClosesByItself => true;

    /// <summary>The rows as they are listed, with what else stands between them.</summary>
    protected virtual IReadOnlyList<LeaderboardPanelData> ListOf(List<LeaderboardPanelData> rows) => rows;

    /// <summary>Answers the nodes of the rows by their names.</summary>
    protected abstract Dictionary<string, Node> Fill(IReadOnlyList<LeaderboardPanelData> rows);

    protected abstract void SendTracking(string action);

    private void ShowRows()
    {
        var climbs = New.Position < Old.Position;
        var nodes = Fill(ListOf(climbs ? Data.OldPanels : Data.NewPanels));
        ShowStars(Old.PlayerProfileData!.PlayerScore);
        List.Scrolled = List.ScrollFor(List.OwnPlace, 0.5f);
        if (climbs)
            _climb = new RankClimb(List, nodes, ListOf(Data.NewPanels));
    }

    private void ShowStars(long count) => Player.StarCountText.Text = $"{count}";
}
