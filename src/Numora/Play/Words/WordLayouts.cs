/*
 * Builds the two pieces that show words around a level: the strip with a sentence and a number
 * before it, and the word after it. Each method makes its nodes, gives them a second placement for
 * wide windows, adds the view that animates them, and leaves the node inactive. The views switch
 * their nodes on when shown and off once faded, so the layouts are made once with the screen and
 * only wait.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Scene;
using Engine.Typography;
using Numora.Board;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Play.Screens;
using SkiaSharp;

namespace Numora.Play.Words;

internal static class WordLayouts
{
    private const float StripWidth = 1105;
    private const float StripHeight = 132;
    private const float WideStripWidth = 768;
    private const float WideStripHeight = 192;
    private const float WideStripMiddle = 238;
    private const float StripRadius = 46;

    /// <summary>The wide strip reaches so far over the column.</summary>
    private const float WideOverhang = 8;

    /// <summary>Sun and number take so much of the strip; the sentence has what is left.</summary>
    private const float SentenceLeft = 404;
    /// <summary>
    /// In the tall strip the sentence gets 1105 - 404 - 36 = 665 units of width, in the wide one
    /// 768 - 404 - 36 = 328.
    /// </summary>
    private const float SentenceRight = 36;
    private const float SentenceAside = 32;

    private const float WordSize = 148;
    private const float WordMiddle = 158;
    private const float WideWordSize = 124;
    private const float WideWordAside = 80;

    /// <summary>Below the tray's middle: soon the totals stand on its upper edge.</summary>
    private const float WideWordDrop = 12;

    private static readonly SKColor WordColour = new(0xFF, 0xF3, 0xC4);

    /// <summary>
    /// Made anew at each read.
    /// </summary>
    private static RaisedPart Strip =>
        Parts.PlumCard with { Radius = StripRadius, Light = new Light(new SKColor(0x9A, 0x8F, 0xC0), 5, 4) };

    /// <param name="header">Its second row makes way meanwhile.</param>
    public static PuzzleIntroToasterView Intro(Node header)
    {
        // It must catch taps, since the toaster added to this node ends its display early on a
        // click.
        var strip = Surfaces.Part(header, Strip, 0, GameplayLayout.SecondRow, StripWidth, StripHeight, catches: true)
            .Wide((rect, frame) => rect.Below(WideLevel.ColumnX(frame), WideStripMiddle, WideLevel.Column + WideOverhang, WideStripHeight)).Node;
        strip.Name = "IntroToaster";
        var porcelain = Theme.Style.Colour.Porcelain;
        // In a narrow column all of it is smaller.
        var line = Node.Filling("Line", strip);
        line.Rect.Wide((rect, _) =>
        {
            // Laid out at a fixed 768 by 192 and then scaled as a whole, so sun, number and
            // sentence keep their proportions.
            rect.Centre(0, 0, WideStripWidth, WideStripHeight);
            // A strip 576 wide gives 0.75. The strip must have its wide size by then, as its width
            // is read here.
            rect.Scale = strip.Rect.Width / WideStripWidth;
        });
        var left = new Node("Number", line);
        // Anchored at the left edge with its middle at 202, so it covers 0 to 404, just where the
        // sentence begins.
        left.Rect.Place(new(0, 0.5f), new(SentenceLeft / 2, 0), new(SentenceLeft, StripHeight));
        var sun = SunArc.Make(left, -84, 95);
        // The size given here is only a start: the toaster sets a smaller one for numbers with a
        // decimal.
        var number = Texts.Centred(left, "", Lettering.Count(PuzzleIntroToasterView.WholeNumberSize, porcelain), 95, StripHeight / 2, 176).Raw();
        var sentence = Texts.FromLeft(line, "", Lettering.Label(46, porcelain), SentenceLeft, 0, 0, lines: 2);
        sentence.Node.Rect.Fill(SentenceLeft, SentenceAside, SentenceRight, SentenceAside);
        var toaster = strip.Add(new PuzzleIntroToasterView
        {
            SentenceText = sentence,
            NumberText = number,
            Sun = sun,
            CanvasGroup = strip.Add<CanvasGroup>(),
        });
        // Switched off after the toaster is added; ShowToaster switches it on.
        strip.SetActive(false);
        return toaster;
    }

    /// <param name="content">Carries it.</param>
    /// <param name="neighbour">What long words would cover.</param>
    /// <param name="tray">Empty by then: there the word stands in a wide window, where the hand has just been.</param>
    public static PuzzleOutroTextView Outro(Node content, Node neighbour, Node tray)
    {
        var node = new Node("OutroText", content);
        // The box is 236.8 high and the word's middle is set at 118.4, half of that.
        node.Rect.Top(0, WordMiddle, Theme.Style.Canvas.Width, WordSize * 1.6f);
        // Made before the word, so the sparkles lie behind the letters.
        var sparkles = Node.Point("Sparkles", node);
        var word = Texts.Centred(node, "", Lettering.Scene(WordSize, WordColour), 0, WordSize * 0.8f, 1080)
            .Wide((rect, _) => rect.Top(0, WordSize * 0.8f, WideLevel.Column - WideWordAside, rect.SizeDelta.Y));
        // Letters start at double size and may reach past the field.
        word.Overflow = Overflow.Visible;
        // The wide rule changes only the rectangle, so the font size has to follow the window's
        // shape separately.
        node.Add(new ShapeFollower { Follow = stage => word.FontSize = stage.IsWide ? WideWordSize : WordSize });
        // The neighbour may already carry a canvas group, which is then shared. PlaceInTray runs
        // when the word is shown, so it sees the tray's height in this level: at a height of 200
        // it gives TrayFoot + 12 - 100, which is 12 below the tray's middle.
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
                // Keeps emitting until the view stops it, once the last letter stands.
                emitter.Loop = true;
                emitter.Rate = 18;
                emitter.Life = new ValueRange(0.5f, 0.9f);
                emitter.Speed = new ValueRange(20, 90);
                emitter.Size = new ValueRange(40, 84);
                // Narrow and tall: the view moves this area along the word in step with the
                // letters.
                emitter.ShapeSize = new Vector2(80, 260);
                // Grows from 0 to full size at half its life and shrinks back to 0, so no sparkle
                // pops in or out.
                emitter.SizeOverLife = life => MathF.Sin(life * MathF.PI);
            }),
        });
        node.SetActive(false);
        return view;
    }
}
