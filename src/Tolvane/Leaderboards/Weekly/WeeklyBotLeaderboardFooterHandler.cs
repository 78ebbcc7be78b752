using Tolvane.Footer;

namespace Tolvane.Leaderboards.Weekly;

/// <summary>The tab of a game whose leaderboard has none of its own making: it leads nowhere.</summary>
internal sealed class WeeklyBotLeaderboardFooterHandler : IFooterFeatureHandler
{
    public string FeatureLabel => "LEADERBOARD";

    public IReadOnlyList<Type> FooterScreens => [];

    public void OnFooterClicked()
    {
    }
}
