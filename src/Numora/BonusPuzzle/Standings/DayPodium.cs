/*
 * Builds the three pillars of the podium and fills them with rows. Make draws a pillar with its
 * medal, name, score and reward, and hands these to a BonusPuzzleLeaderboardPanel inside a
 * PodiumColumn. Show is called later, again on each redraw, and recolours the pillar before the
 * column takes over the row's data. The two are tied by the node name "Pillar" and by Looks, which
 * both read by rank.
 */
using Engine.Scene;
using Numora.Leaderboard;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle.Standings;

/// <summary>The first three of the day, on plum pillars with a rim in the colour of their medal.</summary>
internal static class DayPodium
{
    private const float Radius = 50;
    private const float Rim = 8;
    private const float NameMiddle = 116;
    private const float NameWidth = 302;
    private const float ScoreMiddle = 184;
    private const float RewardMiddle = 266;

    /// <summary>
    /// Indexed by rank minus one, so the first entry belongs to the winner; a rank outside 1 to 3
    /// throws. The wide height is used by PodiumColumn in place of the ordinary one.
    /// </summary>
    private static readonly (SKColor Colour, float Height, float WideHeight, float Medal, string Coins)[] Looks =
    [
        (new(0xFF, 0xC0, 0x11), 479, 700, 220, "coins-3"),
        (new(0xB8, 0xDE, 0xFF), 365, 560, 180, "coins-2"),
        (new(0xFF, 0xD9, 0xB6), 324, 480, 180, "coins-1"),
    ];

    /// <param name="parent">Behind the card.</param>
    /// <param name="rank">1 to 3.</param>
    /// <param name="foot">The card's upper edge.</param>
    public static PodiumColumn Make(Node parent, int rank, float foot) => PodiumColumn.Make(parent, rank, foot, Looks[rank - 1].Height, Looks[rank - 1].WideHeight, body =>
    {
        var look = Looks[rank - 1];
        // The glow grows with the medal: 0.9 × 220 = 198 for the first, 162 for the other two.
        Lights.Glow(body, 0, -24, 0.9f * look.Medal, look.Colour, 0.55f);
        // Show finds this node by its name; renaming it here alone would make Show fail on null.
        Surfaces.On(Node.Filling("Pillar", body), PillarOf(look.Colour, isOwn: false));
        var medal = Surfaces.Art(body, $"place-{rank}", 0, -24, look.Medal);
        // A transparent plate that only serves to set gem and score side by side.
        var score = Plates.Row(body, Clear, 0, ScoreMiddle, height: 60, padding: 0, spacing: 14);
        var gem = Surfaces.Art(score, "quiz-gem", 0, 30, 54);
        Plates.Keep(gem.Node, 54);
        var reward = Plates.Row(body, new FlatPart(look.Colour), 0, RewardMiddle, height: 76, padding: 20, spacing: 14);
        Plates.Keep(Surfaces.Art(reward, look.Coins, 0, 38, 62).Node, 62);
        return new BonusPuzzleLeaderboardPanel
        {
            Medal = medal,
            PlayerRankText = Texts.Centred(body, "", Lettering.Count(40), 0, 0, 60).Raw(),
            PlayerNameText = Texts.Centred(body, "", Lettering.Label(38, look.Colour), 0, NameMiddle, NameWidth).Raw(),
            StarIcon = gem,
            StarCountText = Texts.Centred(score, "", Lettering.Count(52, look.Colour), 0, 30, 140).Raw(),
            Reward = reward,
            RewardText = Texts.Centred(reward, "", Lettering.Count(46, Theme.Style.Colour.Ink), 0, 38, 120).Raw(),
        };
    });

    /// <summary>The player's own pillar is jade, with white words.</summary>
    public static void Show(PodiumColumn column, LeaderboardPanelData row)
    {
        var colour = Looks[column.Rank - 1].Colour;
        // Set for other players too, because a column is used again and may have held the player's
        // own row before.
        column.Body.Find("Pillar")!.Get<PartView>()!.Part = PillarOf(colour, row.IsCurrentPlayer);
        // Name and score share one colour. The rim keeps the medal's colour in either case.
        column.Panel.PlayerNameText.Colour = column.Panel.StarCountText.Colour = row.IsCurrentPlayer ? SKColors.White : colour;
        column.Show(row);
    }

    private static FlatPart Clear => new(SKColors.Transparent);

    private static FlatPart PillarOf(SKColor rim, bool isOwn)
    {
        var colour = Theme.Style.Colour;
        var face = isOwn ? new Tone(new(0x16, 0x8A, 0x72), colour.JadeDeep) : new Tone(new(0x5A, 0x4B, 0x82), new(0x3A, 0x31, 0x5C));
        return new FlatPart(face, Radius) { Border = new Border(rim, Rim) };
    }
}
