using Engine.Drawing;
using Engine.Scene;
using Engine.Timing;
using Engine.Widgets;
using Numora.Constants;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Popups;
using Numora.Jigsaw.Puzzles;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Screens;

/// <summary>Where the player puts the current picture together: as a screen of its own, or over a level.</summary>
internal abstract partial class BaseJigsawScreen : ZumScreen, IJigsawScreen
{
    private const float PopupSeconds = 0.35f;

    private Sprite? _picture;

    public PuzzleView Puzzle { get; set; } = null!;

    public JigsawFillButton FillButton { get; set; } = null!;

    public RewardBoxRow RewardBoxes { get; set; } = null!;

    public VelkoText EventNameText { get; set; } = null!;

    /// <summary>Tiles that lie on the picture.</summary>
    public Slider? Progress { get; set; }

    public VelkoText? ProgressText { get; set; }

    public VelkoText? TimerText { get; set; }

    protected QivJigsawController Jigsaw { get; private set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        Jigsaw = DependencyProvider.Get<QivJigsawController>();
        FillButton.Initialize(this, Jigsaw);
        EventNameText.SetText(Jigsaw.GetJigsawEventName(Jigsaw.EventId));
        RewardBoxes.Show(Jigsaw, SendClaimTracking);
        SetTimer(Jigsaw.EventRemainingTime);
        Jigsaw.OnEventTimerChangedAction += SetTimer;
        Jigsaw.OnEventTimerEndedAction += LeaveFormerEvent;
        Jigsaw.OnCooldownTimerEndedAction += LeaveFormerEvent;
        SetupBoard().FireAndForgetSafeAsync(Dudodu.Instance);
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void DoBeforeClose()
    {
        Jigsaw.OnEventTimerChangedAction -= SetTimer;
        Jigsaw.OnEventTimerEndedAction -= LeaveFormerEvent;
        Jigsaw.OnCooldownTimerEndedAction -= LeaveFormerEvent;
    }

    /// <param name="g">What it is about, where not the current picture.</param>
    public virtual void SendTracking(string f, string g = "") => DialogTrack.Add(
        ScreenData?.StartSource ?? "", GameTrackingConstants.TRACK_JIGSAW, f, g.Length > 0 ? g : Jigsaw.GetTrackG(), Jigsaw.GetTrackS());

    protected abstract void Leave();

    /// <summary>It cannot be drawn: there is nothing to place pieces on.</summary>
    protected virtual void OnPictureMissing() => FillButton.DisableButton();

    /// <summary>No picture of the event is left.</summary>
    protected abstract void ShowEventCompleted();

    protected virtual void SendClaimTracking(string box) => SendTracking(TrackingConstants.TRACK_CLAIM, box);

    /// <summary>With a new event the pieces for this one are gone.</summary>
    private void LeaveFormerEvent()
    {
        if (Jigsaw.CurrentEventIndex >= 0 && Jigsaw.CurrentEventIndex != Jigsaw.EventId)
            Leave();
    }

    private void SetTimer(long seconds)
    {
        if (TimerText != null)
            TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);
    }

    private async Task SetupBoard()
    {
        FillButton.UpdateCount();
        if (Jigsaw.IsEventEndedByPlayer)
        {
            ShowEventCompleted();
            return;
        }

        try
        {
            await ShowPuzzle();
        }
        catch
        {
            if (this.Alive())
                OnPictureMissing();
            throw;
        }
    }

    private async Task ShowPuzzle()
    {
        var picture = await JigsawPictures.Load(Jigsaw.EventId, Jigsaw.CurrentPuzzleIndex);
        if (!this.Alive())
            return;

        var rows = Jigsaw.Rows;
        var placed = Jigsaw.PlacedTiles.Select(tile => (tile.Row, tile.Col)).ToHashSet();
        var remaining = Enumerable.Range(0, rows * rows).Select(i => (i / rows, i % rows)).Where(tile => !placed.Contains(tile)).ToList();
        await Puzzle.Show(picture, rows, remaining);
        if (!this.Alive())
            return;

        (_picture, _remainingTiles) = (picture, remaining);
        ShowProgress();
        // The game may have ended between the last tile and what follows it.
        if (IsPictureFull)
            CompletePuzzle();
    }

    private void ShowProgress()
    {
        var (placed, all) = (Jigsaw.Rows * Jigsaw.Rows - _remainingTiles.Count, Jigsaw.Rows * Jigsaw.Rows);
        Progress?.Value = placed / (float)all;
        ProgressText?.Text = $"{placed}/{all}";
    }

    /// <summary>The picture is whole. Its box can be opened, and the next picture lies there.</summary>
    private void CompletePuzzle()
    {
        Track.AddTracking(
            k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_JIGSAW, f: TrackingConstants.TRACK_COMPLETE, g: Jigsaw.GetTrackG());
        ScreenManager.OpenPopup<JigsawPuzzleCompletedPopup>(new JigsawPuzzleCompletedPopupData(_picture!, Jigsaw.Rows)
        {
            OnCloseCallback = GoOn,
        });
        DependencyProvider.Get<SignalBus>().Fire(new PuzzleCompletedSignal());
        ShowNextPuzzle().FireAndForgetSafeAsync(Dudodu.Instance);
        OnPuzzleCompleted();
    }

    /// <summary>Only when the popup hides that the finished picture goes.</summary>
    private async Task ShowNextPuzzle()
    {
        await Delay.Seconds(PopupSeconds);
        if (this.Alive())
            await SetupBoard();
    }

    protected virtual void OnPuzzleCompleted()
    {
    }

    /// <summary>The player has seen the picture; now its box moves.</summary>
    private void GoOn()
    {
        if (!this.Alive())
            return;

        RewardBoxes.Show(Jigsaw, SendClaimTracking);
        if (Jigsaw.IsEventEndedByPlayer)
            ScreenManager.OpenPopup<JigsawEventCompletedPopup>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
    }
}
