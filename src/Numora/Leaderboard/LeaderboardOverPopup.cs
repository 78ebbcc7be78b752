using Numora.Screens;

namespace Numora.Leaderboard;

/// <summary>The result of a week. To come with the leagues.</summary>
internal sealed class LeaderboardOverPopup : QuorrelPopup;
