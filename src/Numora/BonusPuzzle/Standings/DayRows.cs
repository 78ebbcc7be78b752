/*
 * Builds the rows of the day's list, for the leaderboard screen below its podium and for whoever
 * else calls Fill. Fill empties the list, adds a node for each row and arranges them at the end;
 * Add decides between an ordinary row and the player's own, and Make draws either kind and gives
 * it a panel. Positions are set for the usual window first, then Wide callbacks and a
 * ShapeFollower adapt them where WideLeagues calls the frame narrow.
 */
using Engine.Scene;
using Numora.Leaderboard;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle.Standings;

/// <summary>How the rows of the day's leaderboard look.</summary>
internal static class DayRows
{
    private const float Radius = 40;
    /// <summary>
    /// Height of the raised edge below the player's row. Make takes it off the height, so that the
    /// contents are centred on the face and not on face and edge together.
    /// </summary>
    private const float Foot = 10;
    private const float RankMiddle = 82;
    private const float NameSize = 46;
    private const float NarrowNameSize = 36;
    private const float OwnNameSize = 52;
    private const float NameLeft = 168;
    /// <summary>
    /// Space kept free at the right of the name. The gem, 66 wide around 180, reaches to 213 from
    /// the edge, which leaves 9 between them.
    /// </summary>
    private const float NameRight = 222;
    /// <summary>
    /// With a reward the name must end sooner: the coins are centred 340 from the right edge, so
    /// 440 leaves 100 for their left half.
    /// </summary>
    private const float NameRightBesideReward = 440;
    private const float GemMiddle = 180;
    private const float ScoreRight = 40;
    private const float RewardMiddle = 340;

    /// <summary>In a narrow row the coins lie below the name.</summary>
    private const float NarrowNameMiddle = 52;
    private const float NarrowRewardMiddle = 110;
    private const float NarrowRewardX = 226;
    private const float NarrowRewardScale = 0.8f;

    private static Colours Colour => Theme.Style.Colour;

    public static RaisedPart OwnPart => new(new Tone(new(0x16, 0x8A, 0x72), Colour.Jade), Colour.JadeDeep, Foot, Radius)
    {
        Light = new Light(Colour.JadeLight, 5, 4),
        Glow = new Glow(Colour.JadeLight, 14, 0.5f),
    };

    /// <summary>The player's row in the air.</summary>
    public static RaisedPart LiftedPart => RankRows.Lift(OwnPart);

    /// <summary>Fills a list. Answers the nodes of the rows by their names.</summary>
    public static Dictionary<string, Node> Fill(RowList list, IEnumerable<LeaderboardPanelData> rows, float beside)
    {
        list.Clear();
        var nodes = new Dictionary<string, Node>();
        // Two rows with the same name would both stand in the list, but only the later one would
        // be found in the answer.
        foreach (var row in rows)
            nodes[RankRows.NameOf(row)] = Add(list, row, beside);
        list.Arrange();
        return nodes;
    }

    private static Node Add(RowList list, LeaderboardPanelData row, float beside)
    {
        if (!row.IsCurrentPlayer)
            return Make(list.Add(beside, RankRows.Height), row);

        // The contents go on the node from AddOwn, yet callers get OwnRoom, the list's place for
        // that row. OwnRoom is read after AddOwn, since it belongs to the row just added.
        Make(list.AddOwn(RankRows.OwnBeside, RankRows.OwnHeight), row);
        return list.OwnRoom!;
    }

    private static Node Make(Node node, LeaderboardPanelData row)
    {
        var isOwn = row.IsCurrentPlayer;
        var (width, height) = (node.Rect.Width, isOwn ? RankRows.OwnHeight - Foot : RankRows.Height);
        // Horizontal positions count from the middle of the node: in a row 1000 wide, left is -500
        // and the rank lies at -418.
        var (ink, left, middle) = (isOwn ? Colour.Porcelain : Colour.Ink, -width / 2, height / 2);
        Surfaces.On(node, isOwn ? OwnPart : Parts.Row with { Radius = Radius });
        var reward = Plates.Row(node, new FlatPart(Colour.Plum), width / 2 - RewardMiddle, middle, height: 66, padding: 16, spacing: 8);
        Plates.Keep(Surfaces.Art(reward, "coin", 0, 33, 52).Node, 52);
        // Made with no width; PlaceName gives it its span once it is known whether the place wins
        // coins.
        var name = Texts.FromLeft(node, "", Lettering.Label(isOwn ? OwnNameSize : NameSize, ink), NameLeft, middle, 0).InList();
        // Only ordinary rows shrink their names; the player's keeps its larger size in narrow
        // frames too.
        if (!isOwn)
            node.Add(new ShapeFollower { Follow = stage => name.FontSize = stage.IsWide && WideLeagues.IsNarrow(stage.Frame) ? NarrowNameSize : NameSize });
        var panel = node.Add(new BonusPuzzleLeaderboardPanel
        {
            PlayerRankText = Texts.Centred(node, "", Lettering.Count(52, ink), left + RankMiddle, middle, 120).Raw(),
            Medal = Surfaces.Art(node, "place-1", left + RankMiddle, middle, 118),
            PlayerNameText = name,
            PlaceName = wins => PlaceName(name.Node.Rect, wins, middle),
            Reward = reward,
            RewardText = Texts.Centred(reward, "", Lettering.Count(38), 0, 33, 100).Raw(),
            StarIcon = Surfaces.Art(node, "quiz-gem", width / 2 - GemMiddle, middle, 66),
            StarCountText = Texts.FromRight(node, "", Lettering.Count(48, ink), ScoreRight, middle, 104).Raw(),
        });
        RankRows.Hang(width, 0, panel.PlayerRankText, panel.Medal);
        // Hung on the right edge like the gem. In a narrow frame it moves to the left edge
        // instead, below the name and at 0.8 of its size, so a height of 66 becomes 52.8.
        reward.Rect.HangOn(1, width).Wide((rect, frame) =>
        {
            if (!WideLeagues.IsNarrow(frame))
                return;

            rect.Place(new(0, 1), new(NarrowRewardX, -NarrowRewardMiddle), rect.SizeDelta);
            rect.Scale = NarrowRewardScale;
        });
        RankRows.Hang(width, 1, panel.StarIcon);
        // Comes last, because filling the panel needs the texts and pictures made above.
        panel.SetPlayerRankPanel(row);
        return node;
    }

    /// <summary>
    /// Winning names move up to 52 in a narrow frame and get back the full width, as the coins then
    /// lie below them. Without coins the name stays in the middle at any width.
    /// </summary>
    private static void PlaceName(Rect2D name, bool wins, float middle) =>
        name.Across(NameLeft, wins ? NameRightBesideReward : NameRight, middle, name.SizeDelta.Y).Wide((rect, frame) =>
        {
            if (wins && WideLeagues.IsNarrow(frame))
                rect.Across(NameLeft, NameRight, NarrowNameMiddle, rect.SizeDelta.Y);
        });
}
