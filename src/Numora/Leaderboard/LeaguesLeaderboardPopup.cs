using Numora.Screens;
using Tolvane.Core;

namespace Numora.Leaderboard;

/// <summary>How the week stands.</summary>
internal sealed class LeaguesLeaderboardPopup : QuorrelPopup, IFeatureToCome;
