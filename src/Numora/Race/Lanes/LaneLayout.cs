/*
 * Builds the nodes of a lane and ties them to the component that runs it. MakePlayer and MakeBot
 * both go through Build, which lays out ground, texts, stones, chest, ring and camel and returns
 * them in a Look; each then adds its own component, the player's with a claim button as well. What
 * stands on the ground is placed twice, for the tall window and, through Wide, for the wide one.
 * Hang measures from one end of the lane, so a longer lane lengthens only the way.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.Race.Lanes;

/// <summary>
/// How a lane looks. In a wide window it is lower, and as long as the frame: what stands on it keeps its distance from the ends,
/// and the way between them is longer.
/// </summary>
internal static class LaneLayout
{
    private const float Width = 1080;
    private const float Height = 222;
    private const float First = 590;
    /// <summary>
    /// Made up of 222 for the lane, 10 for its foot and a gap of 20; lane 2 thus starts at 590 + 2
    /// * 252 = 1094.
    /// </summary>
    private const float Step = 252;
    /// <summary>
    /// Half of the PlateWidth of 196 in LaneGroundPart: change both together, or the texts leave
    /// the middle of the plate.
    /// </summary>
    private const float PlateX = 98;
    private const float PlateTextWidth = 172;
    private const float NameY = 62;
    private const float ScoreY = 145;
    private const float ScoreSize = 88;
    /// <summary>
    /// With WayRight it bounds the way, 1080 - 294 - 266 = 520 long in the tall window. Stones and
    /// camel share both margins, which keeps the camel at the stone of its score.
    /// </summary>
    private const float WayLeft = 294;
    private const float WayRight = 266;
    private const float StonesY = 188;
    private const float StoneHeight = 14;
    private const float CamelSize = 198;
    private const float CamelY = 94.5f;
    private const float ChestFromRight = 80;
    private const float ChestY = 122;
    private const float ChestSize = 128;
    /// <summary>
    /// Middle of a button 260 wide, which covers 190 to 450 from the right end. That is clear of
    /// the chest but over the camel's finish at 266, so the camel is switched off when the button
    /// appears.
    /// </summary>
    private const float ClaimFromRight = 320;
    private const float RingSize = 44;

    private const float WideHeight = 174;
    private const float WideFirst = 168;
    /// <summary>
    /// Leaves a gap of 14 after 174 for the lane and 10 for its foot.
    /// </summary>
    private const float WideStep = 198;
    private const float WideNameY = 46;
    private const float WideScoreY = 114;
    private const float WideScoreSize = 80;
    private const float WideStonesY = 148;
    private const float WideStoneHeight = 23.4f;
    private const float WideCamelSize = 166;
    private const float WideCamelY = 70;
    private const float WideChestY = 88;
    private const float WideChestSize = 120;

    private static Colours Colour => Theme.Style.Colour;

    public static DesertRacePlayerProgressBar MakePlayer(Node parent)
    {
        var look = Build(parent, 0, new Tone(new(0x13, 0x86, 0x6C), new(0x0C, 0x6C, 0x56)), new Border(Colour.Honey, 9));
        var claim = Buttons.Primary(look.Node, "Claim", 0, 0, 260, 110);
        Hang(claim.Node, 1, ClaimFromRight, Height / 2, WideHeight / 2);
        claim.IsDefault = true;
        // Stays hidden until ActivateClaimButton shows it.
        claim.Node.SetActive(false);
        var lane = look.Node.Add(new DesertRacePlayerProgressBar
        {
            PlayerNameText = look.Name,
            PlayerScoreText = look.Score,
            Camel = look.Camel,
            Stones = look.Stones,
            RewardIcon = look.Chest,
            FeedbackPlayer = look.Opening,
            LoadingImage = look.Ring,
            ClaimBtn = claim,
            ClaimBtnFeedbackPlayer = claim.Node.Add<FeedbackPlayer>().With(
                new ScaleStep { Target = claim.Face().Content, Duration = 0.5f, Course = Curve.ThereAndBack, RemapZero = 1, RemapOne = 1.1f, Repeats = 2 }),
        });
        claim.DoOnClick += lane.OnClaimBtnClick;
        return lane;
    }

    /// <param name="index">From above, after the player's 0.</param>
    public static DesertRaceProgressBar MakeBot(Node parent, int index)
    {
        var look = Build(parent, index, new Tone(Colour.PlumLight, Colour.Plum), new Border(Colour.Porcelain.WithAlpha(200), 6));
        look.Name.Raw();
        return look.Node.Add(new DesertRaceProgressBar
        {
            PlayerNameText = look.Name,
            PlayerScoreText = look.Score,
            Camel = look.Camel,
            Stones = look.Stones,
            RewardIcon = look.Chest,
            FeedbackPlayer = look.Opening,
            LoadingImage = look.Ring,
        });
    }

    private static Look Build(Node parent, int lane, Tone plate, Border edge)
    {
        var height = Height + LaneGroundPart.Foot;
        var ground = new LaneGroundPart(plate, edge, Parts.Cast(Theme.Style.Shadow.Small));
        var node = Surfaces.Part(parent, ground, 0, First + lane * Step + height / 2, Width, height)
            .Wide((rect, frame) => PlaceWide(rect, frame, lane)).Node;
        var name = Texts.Centred(node, "", Lettering.Label(38, Colour.Porcelain), 0, 0, PlateTextWidth);
        Hang(name.Node, 0, PlateX, NameY, WideNameY);
        var score = Texts.Centred(node, "", Lettering.Count(ScoreSize), 0, 0, PlateTextWidth).Raw();
        Hang(score.Node, 0, PlateX, ScoreY, WideScoreY, WideScoreSize / ScoreSize);
        // The target is known only to the race: ShowScore later replaces this part with one for
        // the real target and score.
        var stones = Surfaces.Part(node, new StonesPart(1, 0), 0, 0, 0, 0);
        stones.Node.Rect.Across(WayLeft, WayRight, StonesY, StoneHeight)
            .Wide((rect, _) => rect.Across(WayLeft, WayRight, WideStonesY, WideStoneHeight));
        var chest = Surfaces.Art(node, "race-box-1", 0, 0, ChestSize);
        Hang(chest.Node, 1, ChestFromRight, ChestY, WideChestY, WideChestSize / ChestSize);
        // The chest shakes for 0.6 seconds, then changes its picture and swells for 0.3: 0.9 in
        // all, within the 1.15 for which the lane waits. SetRank looks up the SpriteStep to give
        // it the picture, so that step must stay.
        var opening = chest.Node.Add<FeedbackPlayer>()
            .With(new ShakeStep { Turn = 8, Swings = 3, Duration = 0.6f })
            .With(new SpriteStep { Delay = 0.6f })
            .With(new ScaleStep { Delay = 0.6f, Duration = 0.3f, Course = Curve.ThereAndBack, RemapZero = 1, RemapOne = 1.15f });
        return new Look(node, name, score, stones, chest, opening, Ring(node), MakeCamel(node, lane));
    }

    private static void PlaceWide(Rect2D rect, float frame, int lane)
    {
        var height = WideHeight + LaneGroundPart.Foot;
        rect.Below(0, WideFirst + lane * WideStep + height / 2, frame, height);
    }

    /// <summary>Keeps a part at one end of the lane.</summary>
    /// <param name="side">0 for the left end, 1 for the right one.</param>
    private static void Hang(Node part, float side, float distance, float y, float wideY, float wideScale = 1)
    {
        var x = side == 0 ? distance : -distance;
        // Anchored to the top edge with y growing upwards, hence the minus. The wide layout scales
        // the part instead of resizing it, so whatever hangs in it shrinks along.
        part.Rect.Place(new(side, 1), new(x, -y), part.Rect.SizeDelta).Wide((rect, _) =>
        {
            rect.AnchoredPosition = new(x, -wideY);
            rect.Scale = wideScale;
        });
    }

    /// <summary>
    /// The index also picks the blanket, so it must lie within Camel.Blankets, 0 to 4.
    /// </summary>
    private static Camel MakeCamel(Node lane, int index)
    {
        // Camel takes its parent's width for the length of the way and sets its anchors to a share
        // of it, so it must hang directly in this node.
        var way = Node.Filling("Way", lane);
        way.Rect.Fill(left: WayLeft, right: WayRight);
        var node = new Node("Camel", way);
        // Walking changes the camel's anchors but not this offset, so the height set here lasts.
        Hang(node, 0, 0, CamelY, WideCamelY, WideCamelSize / CamelSize);
        node.Rect.SizeDelta = new(CamelSize, CamelSize);
        Surfaces.Part(node, new OvalPart(new SKColor(0x7A, 0x46, 0x22, 0x80)), 0, 184, 122, 19);
        var dust = MakeDust(node);
        var picture = Surfaces.Art(node, "camel-idle", 0, CamelSize / 2, CamelSize);
        picture.Sprite = Camel.Standing(index);
        return node.Add(new Camel { Picture = picture, Dust = dust, Lane = index });
    }

    /// <summary>Puffs that stay behind, grow and fade.</summary>
    private static ParticleEmitter MakeDust(Node camel)
    {
        var node = new Node("Dust", camel);
        node.Rect.Top(-52, 178, 0, 0);
        return node.Add<ParticleEmitter>(dust =>
        {
            dust.Colour = new SKColor(0xFF, 0xEB, 0xC4);
            dust.Loop = true;
            // Puffs stay where they were raised although the emitter moves with the camel. As it
            // loops, it runs until Walk stops it.
            dust.LocalSpace = false;
            dust.Rate = 11;
            dust.Life = new ValueRange(0.45f, 0.8f);
            dust.Speed = new ValueRange(20, 60);
            dust.Direction = 160;
            dust.Spread = 50;
            dust.Size = new ValueRange(16, 36);
            dust.ShapeSize = new(24, 4);
            // Grows from half to full size while the opacity falls from 0.75 to 0.
            dust.SizeOverLife = share => 0.5f + 0.5f * share;
            dust.AlphaOverLife = share => 0.75f * (1 - share);
        });
    }

    private static Node Ring(Node lane)
    {
        var ring = Surfaces.Part(lane, new RingFillPart(new Tone(Colour.Porcelain, Colour.Porcelain.WithAlpha(30)), 7), 0, 0, RingSize, RingSize).Node;
        // Shares the place of the name, as ShowName shows one or the other.
        Hang(ring, 0, PlateX, NameY, WideNameY);
        ring.Add(new Turning());
        return ring;
    }

    private sealed record Look(
        Node Node, VelkoText Name, VelkoText Score, PartView Stones, Image Chest, FeedbackPlayer Opening, Node Ring, Camel Camel);
}
