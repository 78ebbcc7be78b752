using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Grants.Flights;
using Numora.Look;
using Numora.Rewards.AfterLevel;
using Tolvane.UI.Widgets;

namespace Numora.Rewards.Days;

/// <summary>The board makes way for crowns and totals; the coins fly to their counter.</summary>
internal sealed partial class DcRewardGrantController
{
    /// <summary>The totals stand on the board's lower edge, this share of its width beside the middle.</summary>
    private const float TotalPlace = 0.17f;

    private const int CoinFlights = 10;
    private const float BetweenCoins = 0.1f;
    private const float BetweenCrowns = 0.15f;
    private const float CrownSeconds = 0.35f;
    private const float FadeSeconds = 0.5f;
    private const float TotalsSeconds = 1;
    private const float VanishSeconds = 0.2f;
    private const float LastLook = 1.5f;
    private const float LastLookAfterSkip = 2;

    private readonly List<FlyCollectRewardParticle> _flyingRewardItems = [];
    private int _coinsAnimatedSoFar;

    public required Template<FlyCollectRewardParticle> CoinFlyingRewardParticleTemplate { get; init; }

    public required RewardItem CoinRewardAnim { get; init; }

    public required RewardItem StarRewardAnim { get; init; }

    /// <summary>Left, middle, right; the middle one stays longest.</summary>
    public required IReadOnlyList<Node> Crowns { get; init; }

    /// <summary>Stands in for the counter of the top bar, which has left with the board.</summary>
    public required CurrencyElement Counter { get; init; }

    /// <summary>"Daily quest complete!"</summary>
    public required Node QuestDone { get; init; }

    /// <summary>Covers everything and says that a tap is enough.</summary>
    public required Node TapToSkip { get; init; }

    private void PlaceTotals()
    {
        var side = Standings.IsWeekOver ? 0 : 1;
        DcRewardGrantLayout.PlaceTotal(CoinRewardAnim, -side, FindPlace(-side));
        DcRewardGrantLayout.PlaceTotal(StarRewardAnim, side, FindPlace(side));
        CoinRewardAnim.Node.SetActive(false);
        StarRewardAnim.Node.SetActive(false);
        QuestDone.SetActive(false);
        TapToSkip.SetActive(false);
        foreach (var crown in Crowns)
            crown.SetActive(false);
        Counter.UpdateCount();
        Counter.UpdateCount(-_reward.Coins);
    }

    private Vector3? FindPlace(int side)
    {
        if (GameHost.Require().Stage.IsWide)
            return null;

        var board = _day.GameBoardRectNode.Rect;
        return board.WorldCentre with { X = board.WorldCentre.X + side * TotalPlace * board.Width, Y = FindLowerEdge() };
    }

    /// <summary>Boards are as high as their cells, whatever room there is for them.</summary>
    private float FindLowerEdge() => _day.Equations
        .SelectMany(equation => equation.Cells)
        .Select(cell => cell.CellView)
        .OfType<BaseCellView>()
        .Select(view => view.Node.Rect.WorldCentre.Y - view.Node.Rect.Height / 2)
        .DefaultIfEmpty(_day.GameBoardRectNode.Rect.WorldCentre.Y)
        .Min();

    private void ShowCrowns()
    {
        Node[] shown = _day.CrownsCount switch
        {
            3 => [.. Crowns],
            2 => [Crowns[1], Crowns[2]],
            _ => [Crowns[1]],
        };
        foreach (var (index, crown) in shown.Index())
            Pop(crown, index * BetweenCrowns);
    }

    private async Task ShowTotals()
    {
        Audio?.PlaySound(AudioConstants.LevelCompleteAudioClipName);
        TapToSkip.SetActive(true);
        ShowCrowns();
        _board.Begin();
        for (var i = 0; i < _day.Equations.Count; i++)
            _board.Remove(i);
        await _skipping.Wait(FadeSeconds);
        if (_reward.Quests.IsQuestDone)
            Pop(QuestDone);
        Show(CoinRewardAnim, _reward.Coins);
        ShowStars();
        if (_reward is { BaseCoins: > 0, BaseStars: > 0 })
            await _skipping.Wait(TotalsSeconds);
    }

    /// <summary>Before anything covers the scene: it would be seen again for a moment between that and the calendar.</summary>
    private void Vanish()
    {
        if (!this.Alive())
            return;

        TapToSkip.SetActive(false);
        Tween.Alpha(Node.Add<CanvasGroup>(), 0, VanishSeconds);
    }

    private static void Show(RewardItem total, int amount)
    {
        if (amount <= 0 || total.Node.ActiveSelf)
            return;

        total.SetText(amount);
        total.PlayScaleAnim(0, 1);
    }

    private static void Pop(Node node, float delay = 0)
    {
        node.SetActive(true);
        node.Rect.Scale = 0;
        Tween.Scale(node.Rect, 1, CrownSeconds, Theme.Style.Motion.Ease.Spring, delay);
    }

    private async Task FlyCoins()
    {
        for (var i = 0; _reward.Coins > 0 && i < CoinFlights; i++)
        {
            Audio?.PlaySound(AudioConstants.CoinSpawnAudioClipName);
            var coin = CoinFlyingRewardParticleTemplate.Create(Node)
                .Initialize(CoinRewardAnim.Landing.Rect.WorldCentre, Counter.Image!.Node.Rect.WorldCentre);
            _flyingRewardItems.Add(coin);
            coin.PlayAnimation(OnCoinReachedDestination);
            if (_skipping.IsSkipped)
                coin.SkipToEnd();
            await _skipping.Wait(BetweenCoins);
        }

        CoinRewardAnim.Node.SetActive(_reward.Coins > 0 && _skipping.IsSkipped);
        await _leaving.Wait(_skipping.IsSkipped ? LastLookAfterSkip : LastLook);
        Counter.UpdateCount();
    }

    /// <summary>All of them together bring exactly the coins.</summary>
    private void OnCoinReachedDestination()
    {
        _coinsAnimatedSoFar++;
        if (!_skipping.IsSkipped)
            Counter.UpdateCount(_reward.Coins / CoinFlights + (_coinsAnimatedSoFar <= _reward.Coins % CoinFlights ? 1 : 0));
    }

    /// <summary>Those on their way arrive at once.</summary>
    public void LandCoins()
    {
        foreach (var coin in _flyingRewardItems.Where(coin => coin.Alive()))
            coin.SkipToEnd();
    }

    /// <summary>What the scene would have come to.</summary>
    private void ShowEnd()
    {
        LandCoins();
        _board.RemoveAll();
        Counter.UpdateCount();
        Show(CoinRewardAnim, _reward.Coins);
        ShowStars();
    }

    /// <summary>They count for nothing while the week's result waits, and the coins stand in the middle.</summary>
    private void ShowStars() => Show(StarRewardAnim, Standings.IsWeekOver ? 0 : _reward.Stars);
}
