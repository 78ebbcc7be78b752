/*
 * Builds the nodes of the matchmaking screen and hands those that change later to the screen's
 * properties. The template fills the background with the two halves, their rays, the border and
 * the flash, and the content with the faces, the search and the versus tile. Most parts get one
 * place for a tall window and a second one, through Wide, for a wide window. The lean of the
 * border starts in the cut of the upper half: a follower sets its angle by the window's shape, and
 * the border's aligner takes its turn from that cut.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.UI.Layout;

namespace Numora.Duels.Match;

/// <summary>The player's half is jade, the opponent's coral. The border between them leans with the window.</summary>
internal static class MatchmakingLayout
{
    private const float HalfOpacity = 0.8f;

    /// <summary>As in a square; on a tall screen the border is steeper.</summary>
    private const float Lean = 5.1f;

    private const float PlayerRow = 580;
    private const float OpponentRow = 1850;
    private const float BorderRow = 1278;
    private const float Beyond = 2500;
    private const float PlayerRays = 900;
    private const float OpponentRays = 620;

    /// <summary>In a wide window they stand side by side, and the border is nearly upright in every width.</summary>
    private const float WideLean = 80;
    private const float WideRays = 610;

    /// <summary>Of the rays, as a share of the way to the border.</summary>
    private const float WideReach = 1.25f;
    private const float WideRings = 530;
    private const float WideWords = 950;
    private const float WideTimes = 1064;
    private const float FrameForLargeSearch = 1900;
    private const float SmallSearch = 0.78f;

    private static readonly Tone Upper = new Tone(new(0x0B, 0x4A, 0x3D), new(0x12, 0x80, 0x6A)).WithAlpha(HalfOpacity);
    private static readonly Tone Lower = new Tone(new(0xC2, 0x4E, 0x3B), new(0x5E, 0x24, 0x40)).WithAlpha(HalfOpacity);

    private static readonly RaysPart RayLight = new(new SKColor(0xFF, 0xE9, 0xA8, 64));

    public static ITemplate Template => ScreenTemplate.Of<MatchmakingScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, Places.Duels, soft: true);
        var upper = Half(background, Upper, isUpper: true);
        // Made between the two halves, so that the lower half covers whatever of the player's rays
        // reaches past the border. The opponent's rays come after the lower half and lie on it.
        Rays(background, -240, PlayerRow, PlayerRays, -1);
        Half(background, Lower, isUpper: false);
        screen.OpponentRays = Rays(background, 240, OpponentRow, OpponentRays, 1);
        MakeBorder(background, upper);
        Lights.Glow(content, 0, BorderRow, 420, Theme.Style.Colour.HoneyLight, 0.5f).Wide(InMiddle);
        screen.Player = DuelFace.Make(content, -1, PlayerRow);
        screen.Opponent = DuelFace.Make(content, 1, OpponentRow);
        MakeSearch(screen, content);
        screen.Versus = MakeVersus(content);
        // Starts invisible and white; MatchmakingScreen.ShowOpponent tweens its alpha when the
        // opponent is found.
        screen.Flash = Cards.Dim(background, 0);
        screen.Flash.Colour = SKColors.White;
        screen.Flash.Alpha = 0;
    });

    /// <summary>Has its lights painted while the player is still on the way.</summary>
    public static void PaintAhead()
    {
        // Rays gives its nodes these same sizes in both window shapes and only scales them in a
        // wide one, so two sizes are enough. A radius changed or added there must be matched here.
        foreach (var radius in new[] { PlayerRays, OpponentRays })
            Theme.Current.Lights.PaintAhead(RayLight, new SKSize(2 * radius, 2 * radius));
    }

    private static DiagonalCut Half(Node background, Tone tone, bool isUpper)
    {
        var view = Surfaces.On(Node.Filling(isUpper ? "Upper" : "Lower", background), new FlatPart(tone, 0), catches: true);
        view.CoversSides = true;
        // Both halves fill the whole background and get the same angle. Only the inversion
        // differs, so their edges meet along one line.
        var cut = view.Node.Add<DiagonalCut>(cut => cut.Inverted = !isUpper);
        // A tall window takes the fixed 5.1 degrees. In a wide one LeanIn widens the tangent by
        // the window's proportions: tan 80° is 5.67, which at 16:9 becomes 10.08, an angle of
        // about 84.3 degrees.
        view.Node.Add(new ShapeFollower { Follow = stage => cut.Angle = stage.IsWide ? LeanIn(stage.Size) : Lean });
        return cut;
    }

    /// <summary>The angle in a square that becomes the wanted one in the window.</summary>
    private static float LeanIn(Vector2 size) =>
        float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(WideLean)) * size.X / size.Y));

    private static void InMiddle(Rect2D rect, float frame) => rect.Below(0, WideRoom.Middle);

    private static WideLight Rays(Node background, float x, float y, float radius, int side)
    {
        var node = new Node("Rays", background);
        node.Rect.Top(x, y, 2 * radius, 2 * radius)
            .Wide((rect, frame) =>
            {
                // With a frame of 1920 the centre lies 528 from the middle and the rays should
                // reach 660. The opponent's radius of 620 is scaled by about 1.06; the player's
                // 900 would shrink to 0.73, but is held at 1.
                var aside = DuelFace.WideAside * frame;
                rect.Top(side * aside, WideRoom.Behind(WideRays), 2 * radius, 2 * radius);
                // The opponent's end where the player's half begins; the player's shine on behind the other half.
                rect.Scale = Math.Max(side < 0 ? 1 : 0, WideReach * aside / radius);
            });
        return node.Add(new WideLight { Light = RayLight, RaycastTarget = false });
    }

    private static void MakeBorder(Node background, DiagonalCut upper)
    {
        var line = new Node("Border", background);
        line.Rect.AnchorMin = new(0, 0.5f);
        line.Rect.AnchorMax = new(1, 0.5f);
        // The line is made far longer than the window is wide, so that its ends stay out of sight
        // when it is turned.
        line.Rect.SizeDelta = new(2 * Beyond, 24);
        line.Rect.AnchoredPosition = default;
        Surfaces.On(line, new RaisedPart(new Tone(Theme.Style.Colour.Porcelain, Theme.Style.Colour.HoneyLight), new SKColor(0x7A, 0x35, 0x2E, 190), 0, 0)
        {
            Shadow = Parts.Cast(Theme.Style.Shadow.Small),
        }).CoversSides = true;
        var aligner = line.Add(new DiagonalCutAligner { Target = upper });
        // The upper half's own follower changes the angle with the window; this one makes the line
        // turn after it.
        line.Add(new ShapeFollower { Follow = _ => aligner.ApplyRotationIfChanged() });
    }

    private static void MakeSearch(MatchmakingScreen screen, Node content)
    {
        var search = Node.Filling("Searching", content);
        search.Rect.Wide((rect, frame) =>
        {
            // Puts the search where the opponent's face will appear, at the same distance from the
            // middle. In a frame narrower than 1900 the whole group shrinks to 0.78, so rings,
            // words and chips keep their proportions.
            rect.Below(DuelFace.WideAside * frame, WideRoom.Middle, rect.SizeDelta.X, 2 * WideRoom.Middle);
            rect.Scale = frame < FrameForLargeSearch ? SmallSearch : 1;
        });
        // One group over rings, words and chips, so that a single tween can fade the whole search.
        screen.SearchingEffect = search.Add<CanvasGroup>();
        Searching.Make(search, 1750).Rect.Wide(0, WideRings);
        screen.SearchingText = Texts.Centred(search, "", Lettering.Scene(84), 0, 2162, 1000).Wide(0, WideWords);
        // Holds two chips, made in this order: first the time that runs, then the estimate.
        var row = new Node("Times", search);
        row.Rect.Top(0, 2273, 1080, 76).Wide(0, WideTimes);
        Plates.Line(row, 0, 32);
        (screen.TimerText, screen.QueueTimeText) = (Chip(row), Chip(row));
    }

    private static VelkoText Chip(Node row)
    {
        var chip = Plates.Row(row, Parts.Chip, 0, 38);
        return Texts.Centred(chip, "", Lettering.Label(40, Theme.Style.Colour.Porcelain), 0, 38, 0);
    }

    private static Node MakeVersus(Node content)
    {
        var tone = Theme.Style.Button[ButtonKind.Honey];
        var part = new RaisedPart(tone.Face, tone.Foot, 14, 56) { Light = new Light(tone.Light, 5, 5), Shadow = Parts.Cast(Theme.Style.Shadow.Button) };
        // Shares its row, and in a wide window its middle, with the glow made earlier, so the two
        // stay together in both shapes.
        var tile = Surfaces.Part(content, part, 0, BorderRow, 256, 206).Wide(InMiddle).Node;
        tile.Name = "Versus";
        tile.Rect.RotationZ = 11;
        Texts.Centred(tile, "", Lettering.Display(116, Theme.Style.Colour.Ink), 0, 94, 230).Raw().Text = "VS";
        return tile;
    }
}
