using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Localisation;

namespace Numora.Leaderboard;

/// <summary>Someone's place on a leaderboard: rank, name and stars, and what the rank means for his league.</summary>
internal class WeeklyBotLeaderboardPlayerRankPanel : Component
{
    private const int LastWithGift = 3;

    public required VelkoText PlayerRankText { get; init; }

    public required VelkoText PlayerNameText { get; init; }

    public required VelkoText StarCountText { get; init; }

    /// <summary>Where flying stars land.</summary>
    public required Image StarIcon { get; init; }

    /// <summary>Up, down or neither; the podium has none.</summary>
    public Image? LeagueChangeImage { get; init; }

    /// <summary>Shown at the first three ranks.</summary>
    public WeekGift? Gift { get; init; }

    /// <summary>Shows the gift, which has the arrow's place.</summary>
    public bool HasGiftForArrow
    {
        get;
        set
        {
            field = value;
            ShowArrow();
        }
    }

    public virtual void SetPlayerRankPanel(LeaderboardPanelData row)
    {
        var profile = row.PlayerProfileData!;
        PlayerNameText.ShouldLocalise = row.IsCurrentPlayer;
        if (row.IsCurrentPlayer)
            PlayerNameText.SetText("You");
        else
            PlayerNameText.Text = profile.PlayerName;
        StarCountText.Text = $"{profile.PlayerScore}";
        UpdatePlayerRank(profile.PlayerPosition);
        ShowMeaning(profile.PlayerPosition);
    }

    /// <summary>Passing through: what the rank means shows only where he stays.</summary>
    public void UpdatePlayerRank(int newRank) => PlayerRankText.Text = $"{newRank}";

    protected virtual void ShowMeaning(int rank)
    {
        Gift?.Node.SetActive(rank <= LastWithGift);
        if (rank <= LastWithGift)
            Gift?.Show(rank);
        if (LeagueChangeImage == null)
            return;

        var leagues = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();
        LeagueChangeImage.Sprite = Theme.Art(
            rank <= leagues.GetRankForPromotion() ? "rank-up" : rank > leagues.GetRankForDemotion() ? "rank-down" : "rank-level");
        ShowArrow();
    }

    private void ShowArrow() => LeagueChangeImage?.Node.SetActive(!HasGiftForArrow || Gift?.Node.ActiveSelf != true);
}
