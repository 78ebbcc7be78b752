/*
 * Builds the run's board and hands its pieces to BonusPuzzleGameBoardScreen, which gets rows,
 * places, clock, gems, countdown and tutorial page through its properties. Each part gets a place
 * for the tall window and, through the Wide calls, another for the wide one. There the equation is
 * measured from the left edge and the answers from the right, both shrunk by the same WideScale.
 * The order of the calls in Template is also the order of the children in content, so overlays
 * come last.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Board;
using Numora.BonusPuzzle.Blocks;
using Numora.BonusPuzzle.Effects;
using Numora.Chapters;
using Numora.Landscapes;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.BonusPuzzle.Run;

/// <summary>
/// Clock and score above, the equation in the middle, the answers within reach of the thumbs. A wide window is read from left
/// to right: the equation, then the answers close by.
/// </summary>
internal static class BoardLayout
{
    /// <summary>
    /// Also sets how far the bed is moved, so that its face and not its foot is centred on the
    /// equation.
    /// </summary>
    public const float BedFoot = 10;

    private const float Dim = 0.5f;
    private const float CornerX = 484;
    private const float CornerY = 108;
    private const float CornerSize = 112;
    private const float ClockY = 190;
    private const float ClockRadius = 122;
    /// <summary>
    /// The pill ends at 437 + 102 = 539, level with the back button at the other side, 484 + 56 =
    /// 540.
    /// </summary>
    private const float ScoreX = 437;
    private const float ScoreWidth = 204;
    private const float StreakY = 500;
    private const float StreakSize = 112;
    private const float EquationY = 1040;
    private const float GemSize = 190;
    private const float AnswersTop = 1400;
    private const float AnswerGapX = 40;
    private const float AnswerGapY = 44;
    /// <summary>
    /// The middle of the gap between the two rows of answers. A wide window scales the places
    /// around it.
    /// </summary>
    private const float AnswersMiddle = AnswersTop + BlockTemplates.AnswerHeight + AnswerGapY / 2;
    private const float BelowAnswers = 2244;
    private const float CountdownSize = 320;

    /// <summary>Above the equation, which the player may look at already.</summary>
    private const float CountdownY = 760;

    private const float WideClockY = 162;
    /// <summary>
    /// Minus half of ScoreWidth, so it has to follow when that width changes.
    /// </summary>
    private const float WideScoreX = -102;
    private const float WideRowY = 760;
    private const float WideStreakY = 392;
    private const float WideCountdownY = 424;
    private const float WideSpeechY = 620;
    private const float WideTapY = 1240;

    /// <summary>From the frame's edges to the middles of equation and answers.</summary>
    private const float WideEquationX = 520;
    private const float WideAnswersX = 530;

    /// <summary>Of the frame in which both have their full size.</summary>
    private const float WideFull = 2110;
    private const float WideMargin = 30;

    public static ITemplate Template => ScreenTemplate.Of<BonusPuzzleGameBoardScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, Theme.Chapter(ChaptersProgressManager.ShownIndex) with { Hour = Hour.Dusk }, soft: true);
        Cards.Dim(background, Dim);
        // Made without a parent because the streak border needs it first. It joins content only
        // after equation and answers, to come behind them in the order of children.
        var bursts = new Node("Bursts");
        screen.StreakBorder = EffectTemplates.MakeStreakBorder(background, bursts);
        AddEquation(screen, content);
        AddAnswers(screen, content);
        bursts.SetParent(content);
        bursts.Rect.Fill();
        screen.Clock = MakeClock(content);
        screen.Gems = MakeGems(content);
        // A wide window moves it to the rail and row that levels use too.
        screen.BackButton = Buttons.Square(content, "back", -CornerX, CornerY, CornerSize).WideLeft(WideLevel.RailX, WideLevel.FirstRow);
        screen.BackButton.Face().StaysLit = true;
        screen.BackButton.DoOnClick += screen.OnBackBtnClick;
        // Countdown and tutorial page are added last, after everything they have to cover.
        screen.Countdown = MakeCountdown(content);
        screen.SecondPage = MakeSecondPage(screen, content);
    });

    /// <summary>
    /// Full size from a frame of 2140 on, smaller below: 1085 gives 1055 / 2110 = 0.5.
    /// </summary>
    private static float WideScale(float frame) => Math.Min(1, (frame - WideMargin) / WideFull);

    /// <summary>On the middle of the equation.</summary>
    private static void PlaceLeft(Rect2D rect, float frame, float y)
    {
        var scale = WideScale(frame);
        // The distance from the left edge shrinks with the scale: 520 - 1070 = -550 from the
        // centre in a frame of 2140, and 260 - 542.5 = -282.5 in one of 1085.
        rect.Below(WideEquationX * scale - frame / 2, y);
        rect.Scale = scale;
    }

    private static void AddEquation(BonusPuzzleGameBoardScreen screen, Node content)
    {
        var row = new Node("Equation", content);
        // The row has no size: it is a point that its contents are centred on, and that scales
        // them together.
        row.Rect.Top(0, EquationY, 0, 0).Wide((rect, frame) => PlaceLeft(rect, frame, WideRowY));
        var bed = new Node("Bed", row);
        // Moved by half the foot and still without a size, as nothing here knows how long the
        // equation is.
        bed.Rect.Centre(0, -BedFoot / 2, 0, 0);
        screen.EquationRow = row.Add<CanvasGroup>(group => group.Alpha = 1);
        screen.EquationBed = Surfaces.On(bed, new RaisedPart(Theme.Style.Colour.Plum, Theme.Style.Colour.PlumDeep, BedFoot, 48)
        {
            Shadow = Parts.Cast(Theme.Style.Shadow.Board),
            Border = new Border(Theme.Style.Colour.PlumLight, 3),
        });
    }

    private static void AddAnswers(BonusPuzzleGameBoardScreen screen, Node content)
    {
        var row = Node.Filling("Answers", content);
        screen.OptionsRow = row.Add<CanvasGroup>();
        // The list is built at once with ToList; a lazy query would create new nodes each time it
        // is read.
        screen.OptionPlaces = Enumerable.Range(0, 4).Select(index =>
        {
            var place = new Node($"Place {index + 1}", row);
            // The remainder picks the column, at -0.5 or 0.5 of a step, and the whole division
            // below picks the row: index 3 is on the right of the second row.
            var x = (BlockTemplates.AnswerWidth + AnswerGapX) * (index % 2 - 0.5f);
            var y = AnswersTop + BlockTemplates.AnswerHeight / 2 + index / 2 * (BlockTemplates.AnswerHeight + AnswerGapY);
            place.Rect.Top(x, y, 0, 0).Wide((rect, frame) =>
            {
                var scale = WideScale(frame);
                // The offsets are scaled as well as the places themselves, or the gaps would grow
                // as the answers shrink. Both rows end up equally far from WideRowY, level with
                // the equation.
                rect.Below(frame / 2 + (x - WideAnswersX) * scale, WideRowY + (y - AnswersMiddle) * scale, 0, 0);
                rect.Scale = scale;
            });
            return place;
        }).ToList();
    }

    /// <summary>
    /// Two rings lie exactly on each other, the second in red tones, and the glow begins invisible.
    /// RunClock receives all of them and the empty text.
    /// </summary>
    private static RunClock MakeClock(Node content)
    {
        var node = new Node("Clock", content);
        node.Rect.Top(0, ClockY, 0, 0).Wide(0, WideClockY);
        var glow = Lights.Glow(node, 0, 0, 2 * ClockRadius, new SKColor(0xE2, 0x30, 0x30), 1);
        glow.Alpha = 0;
        var face = Theme.Style.Colour.PlumDeep;
        var ring = Rings.Countdown(node, 0, 0, ClockRadius, face);
        var last = Rings.Countdown(node, 0, 0, ClockRadius, face, new Tone(new(0xFF, 0x8A, 0x76), new(0xE2, 0x30, 0x30)));
        // The same duration for both, so that they move alike.
        ring.AnimationDuration = last.AnimationDuration = 1;
        return node.Add(new RunClock
        {
            TimerText = Texts.Centred(node, "", Lettering.Count(96), 0, 0, 160).Raw(),
            Ring = ring,
            LastRing = last,
            TimerGlow = glow,
        });
    }

    /// <summary>
    /// Makes the score pill and, in a node after it, the streak labels and the gem that rises from
    /// the equation. The animator gets the small gem in the pill as its target.
    /// </summary>
    private static BonusPuzzleGemScoreAnimator MakeGems(Node content)
    {
        var pill = Surfaces.Part(content, Parts.Pill, ScoreX, CornerY, ScoreWidth, 98).WideRight(WideScoreX, WideLevel.FirstRow).Node;
        pill.Name = "Score";
        // Its middle is 44 from the pill's left end, which leaves the rest to the number.
        var target = Surfaces.Art(pill, "quiz-gem", 44 - ScoreWidth / 2, 49, 88).Node;
        var score = Texts.Centred(pill, "", Lettering.Count(52), 38, 49, 112).Raw();
        var node = Node.Filling("Gems", content);
        var start = new Node("Rising", node);
        // Uses the same placing as the equation row, so the gem starts there in both kinds of
        // window.
        start.Rect.Top(0, EquationY, 0, 0).Wide((rect, frame) => PlaceLeft(rect, frame, WideRowY));
        var gem = new Node("Gem", start);
        gem.Rect.Centre(0, 0, GemSize, GemSize);
        Lights.Glow(gem, 0, GemSize / 2, 0.85f * GemSize, new SKColor(0x7F, 0xE6, 0xDC), 0.7f);
        Surfaces.Art(gem, "quiz-gem", 0, GemSize / 2, GemSize);
        // Hidden until it is needed, and as BlocksRaycasts is off below, it does not catch presses
        // meant for the answers.
        gem.SetActive(false);
        return node.Add(new BonusPuzzleGemScoreAnimator
        {
            StreakLabelStatic = MakeStreak(node),
            StreakLabel = MakeStreak(node),
            ScoreText = score,
            ScoreContainerTarget = target,
            RisingGem = gem.Add<CanvasGroup>(group => group.BlocksRaycasts = false),
            GemTemplate = EffectTemplates.FlyingGem,
        });
    }

    /// <summary>
    /// Called twice for one animator: both labels have the same place and look and start invisible,
    /// so the two can be shown over each other.
    /// </summary>
    private static Tolvane.Localisation.VelkoText MakeStreak(Node parent)
    {
        var label = Texts.Centred(parent, "", Lettering.Scene(StreakSize, Theme.Style.Colour.HoneyLight), 0, StreakY, 620)
            .Wide((rect, frame) => PlaceLeft(rect, frame, WideStreakY));
        label.Alpha = 0;
        return label;
    }

    private static StartCountdown MakeCountdown(Node content)
    {
        var node = Node.Filling("Countdown", content);
        var number = Texts.Centred(node, "", Lettering.Scene(CountdownSize), 0, 0, 600).Raw();
        // Replaces the place given a line earlier. The box is 320 * 1.35 = 432 high to hold the
        // large number, and in a wide window it follows the equation.
        number.Node.Rect.Top(0, CountdownY, 600, CountdownSize * 1.35f).Wide((rect, frame) => PlaceLeft(rect, frame, WideCountdownY));
        // Inactive from the start, so nothing shows before the countdown is wanted.
        node.SetActive(false);
        return node.Add(new StartCountdown { Number = number });
    }

    /// <summary>
    /// The tutorial page dims the whole board under a speech card. In a wide window the card stays
    /// in the centre, as it speaks of the whole board and not of the equation.
    /// </summary>
    private static Node MakeSecondPage(BonusPuzzleGameBoardScreen screen, Node content)
    {
        var page = Node.Filling("SecondPage", content);
        Cards.Dim(page, 0.72f);
        var card = Cards.Speech(page, EquationY, 300);
        card.Rect.Wide((rect, _) => rect.Below(0, WideSpeechY));
        Texts.Centred(card, "Answer fast! Streaks score up to 6 points.", Lettering.Label(58), 0, 143, 800, lines: 2);
        // The parent is moved because the returned part sits inside the line; moving the part
        // alone would leave the rest behind.
        Plates.TapLine(page, "Tap to continue", BelowAnswers).Node.Parent!.Rect.Wide((rect, _) => rect.Below(0, WideTapY));
        // The whole page takes the press, not just the line of text.
        TapAnywhere.Make(page, "Continue", screen.FtueScreenClicked);
        // While inactive the page takes no presses, so the answers below can be reached.
        page.SetActive(false);
        return page;
    }
}
