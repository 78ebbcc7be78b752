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

/// <summary>How a lane looks. Places count from its upper edge and its middle.</summary>
internal static class LaneLayout
{
    public const float Width = 1080;
    private const float Height = 222;
    private const float PlateX = -442;
    private const float PlateTextWidth = 172;
    private const float WayX = 18.5f;
    private const float WayWidth = 518;
    private const float StonesY = 188;
    private const float CamelSize = 198;
    private const float CamelY = 94.5f;
    private const float ChestX = 460;
    private const float ChestY = 122;
    private const float ChestSize = 128;
    private const float RingSize = 44;

    private static Colours Colour => Theme.Style.Colour;

    public static DesertRacePlayerProgressBar MakePlayer(Node parent, float top)
    {
        var look = Build(parent, top, 0, new Tone(new(0x13, 0x86, 0x6C), new(0x0C, 0x6C, 0x56)), new Border(Colour.Honey, 9));
        var claim = Buttons.Primary(look.Node, "Claim", 220, Height / 2, 260, 110);
        claim.IsDefault = true;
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
    public static DesertRaceProgressBar MakeBot(Node parent, float top, int index)
    {
        var look = Build(parent, top, index, new Tone(Colour.PlumLight, Colour.Plum), new Border(Colour.Porcelain.WithAlpha(200), 6));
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

    private static Look Build(Node parent, float top, int lane, Tone plate, Border edge)
    {
        var height = Height + LaneGroundPart.Foot;
        var node = Surfaces.Part(parent, new LaneGroundPart(plate, edge, Parts.Cast(Theme.Style.Shadow.Small)), 0, top + height / 2, Width, height).Node;
        var name = Texts.Centred(node, "", Lettering.Label(38, Colour.Porcelain), PlateX, 62, PlateTextWidth);
        var score = Texts.Centred(node, "", Lettering.Count(88), PlateX, 145, PlateTextWidth).Raw();
        var stones = Surfaces.Part(node, new StonesPart(1, 0), WayX, StonesY, WayWidth, 14);
        var chest = Surfaces.Art(node, "race-box-1", ChestX, ChestY, ChestSize);
        var opening = chest.Node.Add<FeedbackPlayer>()
            .With(new ShakeStep { Turn = 8, Swings = 3, Duration = 0.6f })
            .With(new SpriteStep { Delay = 0.6f })
            .With(new ScaleStep { Delay = 0.6f, Duration = 0.3f, Course = Curve.ThereAndBack, RemapZero = 1, RemapOne = 1.15f });
        return new Look(node, name, score, stones, chest, opening, Ring(node), MakeCamel(node, lane));
    }

    private static Camel MakeCamel(Node lane, int index)
    {
        var node = new Node("Camel", lane);
        node.Rect.Top(0, CamelY, CamelSize, CamelSize);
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
            dust.LocalSpace = false;
            dust.Rate = 11;
            dust.Life = new ValueRange(0.45f, 0.8f);
            dust.Speed = new ValueRange(20, 60);
            dust.Direction = 160;
            dust.Spread = 50;
            dust.Size = new ValueRange(16, 36);
            dust.ShapeSize = new(24, 4);
            dust.SizeOverLife = share => 0.5f + 0.5f * share;
            dust.AlphaOverLife = share => 0.75f * (1 - share);
        });
    }

    private static Node Ring(Node lane)
    {
        var ring = Surfaces.Part(lane, new RingFillPart(new Tone(Colour.Porcelain, Colour.Porcelain.WithAlpha(30)), 7), PlateX, 62, RingSize, RingSize).Node;
        ring.Add(new Turning());
        return ring;
    }

    private sealed record Look(
        Node Node, VelkoText Name, VelkoText Score, PartView Stones, Image Chest, FeedbackPlayer Opening, Node Ring, Camel Camel);
}
