using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Scene;
using Engine.Typography;
using Numora.Board;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Play.Words;

internal static class WordLayouts
{
    private const float CardWidth = 860;
    private const float CardHeight = 700;
    private const float CardMiddle = 930;
    private const float VeilOpacity = 0.16f;
    private const float WordSize = 148;
    private const float WordMiddle = 158;
    private const float WideWordSize = 124;
    private const float WideWordAside = 80;

    /// <summary>Below the tray's middle: soon the totals stand on its upper edge.</summary>
    private const float WideWordDrop = 12;

    private static readonly SKColor WordColour = new(0xFF, 0xF3, 0xC4);

    private static RaisedPart Card => Parts.PlumCard with { Light = new Light(new SKColor(0x9A, 0x8F, 0xC0), 5, 4) };

    public static PuzzleIntroToasterView Intro(Node content)
    {
        var node = Node.Filling("IntroToaster", content);
        var picture = Node.Filling("Blurred", node).Add<RawImage>(image => image.CoversSides = true);
        Cards.Dim(node, VeilOpacity);
        var card = Surfaces.Part(node, Card, 0, CardMiddle, CardWidth, CardHeight)
            .Wide((rect, _) => rect.Below(0, WideRoom.Middle, CardWidth, CardHeight)).Node;
        var porcelain = Theme.Style.Colour.Porcelain;
        var sun = SunArc.Make(card, 0, 400);
        var number = Texts.Centred(card, "", Lettering.Count(PuzzleIntroToasterView.WholeNumberSize), 0, 335, 400).Raw();
        Line(card, 446, 660);
        Line(card, 476, 500);
        var sentence = Texts.Centred(card, "", Lettering.Label(58, porcelain), 0, 572, CardWidth - 120);
        var toaster = node.Add(new PuzzleIntroToasterView
        {
            SentenceText = sentence,
            NumberText = number,
            Sun = sun,
            CanvasGroup = node.Add<CanvasGroup>(),
            BlurredBackground = picture,
        });
        node.SetActive(false);
        return toaster;
    }

    /// <param name="content">Carries it.</param>
    /// <param name="neighbour">What long words would cover.</param>
    /// <param name="tray">Empty by then: there the word stands in a wide window, where the hand has just been.</param>
    public static PuzzleOutroTextView Outro(Node content, Node neighbour, Node tray)
    {
        var node = new Node("OutroText", content);
        node.Rect.Top(0, WordMiddle, Theme.Style.Canvas.Width, WordSize * 1.6f);
        var sparkles = Node.Point("Sparkles", node);
        var word = Texts.Centred(node, "", Lettering.Scene(WordSize, WordColour), 0, WordSize * 0.8f, 1080)
            .Wide((rect, _) => rect.Top(0, WordSize * 0.8f, WideLevel.Column - WideWordAside, rect.SizeDelta.Y));
        word.Overflow = Overflow.Visible;
        node.Add(new ShapeFollower { Follow = stage => word.FontSize = stage.IsWide ? WideWordSize : WordSize });
        var view = node.Add(new PuzzleOutroTextView
        {
            OutroText = word,
            CanvasGroup = node.Add<CanvasGroup>(),
            Neighbour = neighbour.GetOrAdd<CanvasGroup>(),
            PlaceInTray = (rect, frame) => rect.Below(
                WideLevel.ColumnX(frame), WideLevel.TrayFoot + WideWordDrop - tray.Rect.Height / 2, WideLevel.Column, rect.SizeDelta.Y),
            Particles = sparkles.Add<ParticleEmitter>(emitter =>
            {
                emitter.Sprite = Theme.Art("sparkle");
                emitter.Loop = true;
                emitter.Rate = 18;
                emitter.Life = new ValueRange(0.5f, 0.9f);
                emitter.Speed = new ValueRange(20, 90);
                emitter.Size = new ValueRange(40, 84);
                emitter.ShapeSize = new Vector2(80, 260);
                emitter.SizeOverLife = life => MathF.Sin(life * MathF.PI);
            }),
        });
        node.SetActive(false);
        return view;
    }

    private static void Line(Node card, float y, float width) => Surfaces.Part(
        card, new FlatPart(new SKColor(0x7F, 0x72, 0xA6)), 0, y, width, 14);
}
