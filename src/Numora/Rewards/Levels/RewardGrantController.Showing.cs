using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Grants.Flights;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Rewards.Levels;

/// <summary>Light runs through the equations; from each a coin and a drop fly to their totals; then the stars.</summary>
internal sealed partial class RewardGrantController
{
    /// <summary>The totals stand on the tray's upper edge, this share of its width beside the middle.</summary>
    private const float TotalPlace = 0.17f;

    /// <summary>In the tray, below its middle.</summary>
    private const float WordsPlace = 0.1f;

    private const float FocusSeconds = 0.4f;

    /// <summary>The word after the level may still stand in the tray.</summary>
    private const float UntilWords = 0.7f;
    private const float WordsFade = 0.2f;

    /// <summary>Seconds for an equation, while there are few.</summary>
    private const float EquationTime = 0.35f;

    /// <summary>Seconds for all of them, however many there are.</summary>
    private const float AllEquations = 1.2f;

    /// <summary>Share of an equation's time between its coin and its drop.</summary>
    private const float UntilDrop = 0.375f;

    /// <summary>Volume of what sounds at each equation: up to sixteen ring into each other, over the sound of the solved level.</summary>
    private const float OneOfMany = 0.25f;

    private readonly List<GameplayFlyingReward> _flyingRewards = [];

    public required Template<GameplayFlyingReward> CoinGameplayFlyingRewardTemplate { get; init; }

    public required Template<GameplayFlyingReward> ChapterProgressGameplayFlyingRewardTemplate { get; init; }

    /// <summary>Shows its count.</summary>
    public required Template<GameplayFlyingReward> StarFlyingTemplate { get; init; }

    public required RewardItem CoinRewardAnim { get; init; }

    public required RewardItem ChapterProgressRewardAnim { get; init; }

    public required EquationLight Light { get; init; }

    /// <summary>Covers everything and says that a tap is enough.</summary>
    public required Node TapToSkip { get; init; }

    /// <summary>"Tap to skip", in the empty tray.</summary>
    public required Node TapToSkipWords { get; init; }

    /// <summary>By how much the pauses shrink after each equation, over the share of the equations.</summary>
    public required Curve AnimCurve { get; init; }

    private static AudioController? Audio => DependencyProvider.TryGetInstance<AudioController>();

    private void HideItems()
    {
        CoinRewardAnim.Node.SetActive(false);
        ChapterProgressRewardAnim.Node.SetActive(false);
        TapToSkip.SetActive(false);
    }

    private void SetItemPositions()
    {
        var rack = (_level.RackRectNode.Get<RackTray>()?.Tray ?? _level.RackRectNode).Rect;
        Place(CoinRewardAnim.Node, new Vector2(-TotalPlace, 0.5f));
        Place(ChapterProgressRewardAnim.Node, new Vector2(TotalPlace, 0.5f));
        Place(TapToSkipWords, new Vector2(0, -WordsPlace));

        void Place(Node item, Vector2 share) =>
            item.Rect.Position = rack.LocalToWorld(new Vector3(share.X * rack.Width, share.Y * rack.Height, 0));
    }

    /// <summary>The tray has gone elsewhere: what stands on it follows.</summary>
    private void FollowTray()
    {
        if (_level.RackRectNode.Alive())
            SetItemPositions();
    }

    private async Task ShowEquations()
    {
        Track(GameTrackingConstants.TRACK_REWARD_GRANT_ANIM, TrackingConstants.TRACK_VIEW);
        Audio?.PlaySound(AudioConstants.LevelCompleteAudioClipName);
        TapToSkip.SetActive(true);
        var words = TapToSkipWords.GetOrAdd<CanvasGroup>();
        words.Alpha = 0;
        _ = Tween.Alpha(words, 1, WordsFade, delay: UntilWords);
        _board.Begin();
        CoinRewardAnim.PlayScaleAnim(0, 1);
        ChapterProgressRewardAnim.PlayScaleAnim(0, 1);
        var times = PlanEquations(_level.Equations.Count);
        for (var i = 0; i < times.Count && !_skipping.IsSkipped; i++)
            await ShowEquation(i, times[i]);

        await _skipping.Wait(LandingSeconds);
        Track(GameTrackingConstants.TRACK_REWARD_GRANT_ANIM, TrackingConstants.TRACK_COMPLETE);
    }

    /// <summary>Seconds for each: faster and faster.</summary>
    private List<float> PlanEquations(int count)
    {
        var times = new List<float>();
        for (var (i, time) = (0, EquationTime); i < count; time *= 1 - AnimCurve.At(i++ / (float)count))
            times.Add(time);
        var haste = Math.Min(1, AllEquations / Math.Max(times.Sum(), AllEquations));
        return times.ConvertAll(time => time * haste);
    }

    private async Task ShowEquation(int index, float seconds)
    {
        var cells = _level.Equations[index].Cells;
        Light.Run(cells);
        Audio?.PlaySound(SolvedScale.NoteOf(index, _level.Equations.Count), OneOfMany);
        Fly(CoinGameplayFlyingRewardTemplate, CoinRewardAnim, cells[0]);
        Audio?.PlaySound(AudioConstants.CoinSpawnAudioClipName, OneOfMany);
        await _skipping.Wait(UntilDrop * seconds);
        if (_skipping.IsSkipped)
            return;

        Fly(ChapterProgressGameplayFlyingRewardTemplate, ChapterProgressRewardAnim, cells[0]);
        await _skipping.Wait((1 - UntilDrop) * seconds);
        _board.Remove(index);
    }

    private void Fly(Template<GameplayFlyingReward> template, RewardItem total, Cell from)
    {
        if (from.CellView is not BaseCellView view || !view.Alive())
        {
            Arrive(total);
            return;
        }

        var flight = template.Create(Node);
        _flyingRewards.Add(flight);
        flight.Initialize(view.Node.Rect.WorldCentre, total.Landing.Rect.WorldCentre, useRandomPosition: false);
        flight.PlayAnimation(() => Arrive(total));
    }

    /// <summary>After a skip the totals are complete already.</summary>
    private void Arrive(RewardItem total)
    {
        total.PlayAnimation();
        if (!_skipping.IsSkipped)
            total.IncrementText(1);
    }

    private async Task FlyStars()
    {
        Track(GameTrackingConstants.TRACK_STAR_GRANT_ANIM, TrackingConstants.TRACK_VIEW);
        var hasLanded = false;
        var stars = StarFlyingTemplate.Create(Node);
        _flyingRewards.Add(stars);
        stars.Initialize(_level.StarRectNode.Rect.WorldCentre, _level.GameBoardTransform.Rect.WorldCentre, useRandomPosition: false);
        stars.SetText(_reward.Stars.ToString(CultureInfo.InvariantCulture));
        stars.PlayAnimation(() => hasLanded = true);
        if (_skipping.IsSkipped)
            stars.SkipToEnd();
        await Delay.Until(() => hasLanded || Life.IsCancellationRequested);
        _skipping.RequireLife();
        Track(GameTrackingConstants.TRACK_STAR_GRANT_ANIM, TrackingConstants.TRACK_COMPLETE);
        ComeIntoFocus();
        await _skipping.Wait(AfterStars);
    }

    /// <summary>The landscape grows sharp, and all that still stands before it goes.</summary>
    private void ComeIntoFocus()
    {
        _level.Landscape.Show(ChaptersProgressManager.ShownIndex, fadeSeconds: FocusSeconds);
        // Not the content's own group: a popup that hides it for a while shows it again.
        var content = ScreenManager.GetTopScreen()!.Container!.ContentCanvasGroup;
        (content.Enabled, content.Alpha) = (true, 1);
        _ = Tween.Alpha(content, 0, FocusSeconds);
    }

    /// <summary>What the scene would have come to.</summary>
    private void ShowEnd()
    {
        TapToSkip.SetActive(false);
        foreach (var flight in _flyingRewards.Where(flight => flight.Alive()))
            flight.SkipToEnd();
        _board.RemoveAll();
        CoinRewardAnim.SetText(_reward.Coins);
        ChapterProgressRewardAnim.SetText(_reward.ChapterProgress);
    }
}
