/*
 * Holds the templates of three popups around a run: the intro before it, the question on quitting
 * and the result. Each draws its card around the same middle height and connects the buttons to
 * the popup's methods. The result's template also fills the popup's properties with labels,
 * confetti and entrance, which the popup needs before it is initialized and shown.
 */
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.BonusPuzzle.Blocks;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.BonusPuzzle.Popups;

internal static class RunPopupLayouts
{
    private const float Width = 900;
    /// <summary>
    /// Heights of the cards are laid around this: the quit card begins at 1240 - 260 = 980, the
    /// result at 1240 - 470 = 770.
    /// </summary>
    private const float Middle = 1240;
    private const float IntroHeight = 418;
    private const float QuitHeight = 520;
    private const float QuitButtonX = 202;
    private const float QuitButtonWidth = 376;
    private const float ResultHeight = 940;
    private const float AnswersX = 200;
    private const float AnswersWidth = 380;
    /// <summary>
    /// Shared by the counting score and the pulse of the gem, so that both end together.
    /// </summary>
    private const float CountSeconds = 0.7f;
    /// <summary>
    /// Seconds from the start of the entrance, shortly before the count of 0.7 ends.
    /// </summary>
    private const float BeforeConfetti = 0.6f;

    /// <summary>
    /// There are no buttons and the popup itself is not used: it closes by its own timer.
    /// </summary>
    public static ITemplate Intro => ScreenTemplate.Of<BonusPuzzleIntroPopup>((_, background, content) =>
    {
        Cards.Dim(background);
        // In a wide window the halo goes to the centre, as the card does through Cards.Centre
        // below.
        Lights.Halo(background, Middle, 1200, Theme.Style.Colour.LilacLight, core: 260, opacity: 0.5f)
            .Rect.Wide((rect, _) => rect.Centre(0, 0));
        var colours = Theme.Style.Button[ButtonKind.Lilac];
        var part = new RaisedPart(colours.Face, colours.Foot, 14, Theme.Style.Radius.Popup)
        {
            Shadow = Parts.Cast(Theme.Style.Shadow.Popup),
            Light = new Light(colours.Light, 6, 4.5f, AllRound: true),
        };
        Cards.Centre(content, Middle);
        var card = Surfaces.Part(content, part, 0, Middle, Width, IntroHeight).Node;
        card.Add<CardEntrance>();
        Surfaces.Art(card, "bonus-puzzle", -282, 202, 200);
        var white = Theme.Style.Colour.Porcelain;
        Texts.Centred(card, "Bonus Puzzle", Lettering.Display(78, white), 128, 126, 560);
        Texts.Centred(card, "60 seconds, as many as you can!", Lettering.Text(52, white), 128, 258, 540, lines: 2);
    });

    public static ITemplate Quit => ScreenTemplate.Of<BonusPuzzleQuitPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Quit the puzzle?", Middle - QuitHeight / 2, QuitHeight, Width);
        // The cross and Stay both keep the run going but are tracked differently, so each has its
        // own handler.
        card.Close.DoOnClick += popup.OnCloseBtnClick;
        Texts.Centred(card.Node, "Your score will be lost.", Lettering.Text(50), 0, 170, 780);
        Buttons.Raised(card.Node, ButtonKind.Coral, "Quit", -QuitButtonX, 364, QuitButtonWidth).DoOnClick += popup.OnQuitBtnClick;
        var stay = Buttons.Raised(card.Node, ButtonKind.Jade, "Stay", QuitButtonX, 364, QuitButtonWidth);
        // The default is the harmless answer: a press of Enter does not lose the score.
        stay.IsDefault = true;
        stay.DoOnClick += popup.OnCancelBtnClick;
    });

    public static ITemplate GameOver => ScreenTemplate.Of<BonusPuzzleGameOverPopup>((popup, background, content) =>
    {
        Cards.Dim(background);
        var card = Cards.Plain(content, Middle - ResultHeight / 2, ResultHeight, Width);
        Cards.Plaque(card, "Time is up!", Width);
        Lights.Glow(card, -130, 248, 190, new SKColor(0x7F, 0xE6, 0xDC), 0.6f);
        var gem = Surfaces.Art(card, "quiz-gem", -130, 248, 220).Node;
        popup.GameScore = Texts.Centred(card, "", Lettering.Display(190) with { EvenFigures = true }, 130, 248, 330).Raw();
        // The number labels come back empty; Initialize writes them.
        popup.CorrectAnswer = AddAnswers(card, -AnswersX, CellLook.Correct, "Correct");
        popup.WrongAnswer = AddAnswers(card, AnswersX, CellLook.Wrong, "Wrong");
        popup.GameOverScreenButton = Buttons.Primary(card, "Continue", 0, 780, 660, 158);
        // The popup locks this button until the entrance has ended, and the face should not look
        // disabled meanwhile.
        popup.GameOverScreenButton.Face().StaysLit = true;
        popup.GameOverScreenButton.IsDefault = popup.GameOverScreenButton.IsWayOut = true;
        popup.GameOverScreenButton.DoOnClick += popup.OnContinue;
        popup.Confetti = Confetti.Make(content);
        // The gem swells to 1.18 and back while the score counts. CountStep gets no target here:
        // PostShow looks it up by its type and sets the score, so it must stay among the steps.
        popup.Entrance = card.Add<FeedbackPlayer>()
            .With(new ScaleStep { Target = gem, RemapZero = 1, RemapOne = 1.18f, Course = Curve.ThereAndBack, Duration = CountSeconds })
            .With(new CountStep { TextLabel = popup.GameScore, Duration = CountSeconds })
            .With(new CallStep { Call = popup.Celebrate, Delay = BeforeConfetti });
    });

    /// <summary>
    /// Draws one of the two result boxes and returns its number label, which stands above the word.
    /// </summary>
    private static VelkoText AddAnswers(Node card, float x, CellLook look, string word)
    {
        // Face and border are optional in a cell's style, but both looks used here must have them.
        var colours = Theme.Style.Cell.States[look];
        var isRight = look == CellLook.Correct;
        var part = new AnswerPart(((Tone)colours.Face!.Value).WithAlpha(0.75f), SKColors.Transparent, 0, 44, new Border(colours.Border!.Value, 5), !isRight);
        var box = Surfaces.Part(card, part, x, 540, AnswersWidth, 198).Node;
        if (isRight)
            Surfaces.Part(box, new TickPart(Theme.Style.Colour.Jade, 0), -100, 99, 92, 92);
        else
        {
            // The cross is made of two layers, a coral plate and the sign on top, where the tick
            // is a single part.
            Surfaces.Part(box, new FlatPart(Theme.Style.Colour.CoralDeep), -100, 99, 92, 92);
            Surfaces.Art(box, "close", -100, 99, 44, Theme.Style.Colour.Porcelain);
        }

        Texts.Centred(box, word, Lettering.Label(40, colours.Text), 62, 148, 210);
        return Texts.Centred(box, "", Lettering.Count(92, colours.Text), 62, 74, 200).Raw();
    }
}
