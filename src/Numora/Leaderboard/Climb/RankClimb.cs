using Engine.Hosting;
using Engine.Scene;
using Numora.Constants;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Leaderboards;

namespace Numora.Leaderboard;

/// <summary>
/// The player's row climbs through a list to a new place. Each row that it passes slides below it and counts its rank up.
/// Everything follows from one share, so that the climb can be at any point, or at its end, at once.
/// </summary>
internal sealed class RankClimb
{
    private const double BetweenTicks = 0.1;
    private const float LowestMiddle = 0.5f;
    private const float HighestMiddle = 0.25f;

    private readonly RowList _list;
    private readonly List<Overtaken> _others = [];
    private readonly List<Node> _order;
    private readonly WeeklyBotLeaderboardPlayerRankPanel _player;
    private readonly (float From, float To) _place;
    private readonly (float From, float To) _scroll;
    private readonly int _ranks;
    private int _left;
    private double _nextTick;

    /// <param name="list">Shows the rows before.</param>
    /// <param name="nodes">Of those rows, by name.</param>
    /// <param name="after">The same rows in their new order.</param>
    public RankClimb(RowList list, Dictionary<string, Node> nodes, IReadOnlyList<LeaderboardPanelData> after)
    {
        _list = list;
        _order = after.Select(row => nodes[RankRows.NameOf(row)]).ToList();
        _player = list.Own!.Get<WeeklyBotLeaderboardPlayerRankPanel>()!;
        var (former, places) = (list.PlacesIn(list.Rows), list.PlacesIn(_order));
        foreach (var (node, row) in _order.Zip(after))
            if (node != list.OwnRoom)
                _others.Add(new Overtaken(node, row, former[node], places[node]));
        NewRow = after.First(row => row.IsCurrentPlayer);
        _ranks = _others.Count(other => other.Row.Position > NewRow.Position && other.From < list.OwnPlace);
        _left = _ranks;
        _place = (list.OwnPlace, places[list.OwnRoom!]);
        var scroll = list.ScrollFor(_place.From, LowestMiddle);
        _scroll = (scroll, Math.Min(scroll, list.ScrollFor(_place.To, HighestMiddle)));
    }

    private LeaderboardPanelData NewRow { get; }

    /// <param name="share">0 where it begins, 1 at the new place.</param>
    public void Show(float share)
    {
        var place = float.Lerp(_place.From, _place.To, share);
        var left = _ranks;
        foreach (var other in _others)
            if (other.Slide(place))
                left--;
        _list.Scrolled = float.Lerp(_scroll.From, _scroll.To, share);
        _list.OwnPlace = place;
        _player.UpdatePlayerRank(NewRow.Position + Math.Max(0, left));
        Tick(left);
    }

    /// <summary>All rows as they are from now on.</summary>
    public void End()
    {
        _list.Arrange(_order);
        _list.Scrolled = _scroll.To;
        _player.SetPlayerRankPanel(NewRow);
        foreach (var other in _others)
            other.End();
    }

    /// <summary>At each row that is passed, but not at the last one: there the landing sounds.</summary>
    private void Tick(int left)
    {
        var now = GameHost.Require().Clock.Time;
        if (left <= 0 || left >= _left || now < _nextTick)
            return;
        (_left, _nextTick) = (left, now + BetweenTicks);
        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.LeaderboardMoveAudioClipName);
        DependencyProvider.Get<HapticsManager>().PlayHaptic(HapticPreset.Selection);
    }

    private sealed class Overtaken(Node node, LeaderboardPanelData row, float from, float to)
    {
        private readonly WeeklyBotLeaderboardPlayerRankPanel? _panel = node.Get<WeeklyBotLeaderboardPlayerRankPanel>();

        public LeaderboardPanelData Row => row;

        public float From => from;

        /// <summary>Answers whether the player is past it.</summary>
        public bool Slide(float player)
        {
            var share = Math.Clamp(1 - (player - from) / RankRows.OwnHeight, 0, 1);
            RowList.Put(node, float.Lerp(from, to, share * share * (3 - 2 * share)));
            var isPast = share > 0.5f && to > from && _panel != null;
            if (isPast)
                _panel!.UpdatePlayerRank(row.Position);
            return isPast;
        }

        public void End() => _panel?.SetPlayerRankPanel(row);
    }
}
