/*
 * Builds the popup in which a balloon crosses a window onto the shown chapter, with a dial on the
 * window's lower edge. The template makes the card and hands the FilmPopup the parts it needs
 * later. No time is measured here: whoever calls Play says how much of the film has passed. Offer
 * and Question fill the same card with words and buttons at the same heights, so only one of them
 * can be read at a time.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.House;
using Tolvane.Screens;

namespace Numora.Breaks;

/// <summary>A balloon crosses the chapter's sky while a dial fills.</summary>
internal static class FilmLayout
{
    private const float Height = 1024;
    private const float Top = 766;
    private const float WindowTop = 92;
    private const float WindowWidth = 852;
    private const float WindowHeight = 480;
    private const float DialRadius = 118;
    private const float WordsY = 744;
    private const float ButtonsY = 880;
    private const float ButtonWidth = 600;
    private const float ButtonHeight = 148;
    private const float AnswerWidth = 400;
    /// <summary>
    /// Half a button and half a gap: 400 / 2 + 10. Stay ends at -10 and Leave begins at 10.
    /// </summary>
    private const float AnswerX = 210;

    private const float BalloonWidth = 104;
    private const float BalloonHeight = 130;
    private const float BalloonY = 190;
    private const float BalloonRise = 44;

    public static ITemplate Template => ScreenTemplate.Of<FilmPopup>((film, background, content) =>
    {
        Cards.Dim(background, Theme.Style.Scene.RewardDim);
        var card = Cards.Popup(content, "A short film", Top, Height);
        card.Close.DoOnClick += film.CloseBtn;
        // The window is placed by its middle, hence 92 + 480 / 2 = 332 for a top edge at 92.
        var window = Frames.Window(card.Node, Theme.Chapter(ChaptersProgressManager.ShownIndex), 0, WindowTop + WindowHeight / 2, WindowWidth, WindowHeight);
        film.Play = Fly(window);
        HouseChip.Make(window);
        MakeDial(film, card.Node);
        film.Offer = Node.Filling("Offer", card.Node);
        film.WordsText = Texts.Centred(film.Offer, "", Lettering.Text(48), 0, WordsY, 840);
        film.CollectButton = Buttons.Primary(film.Offer, "Collect", 0, ButtonsY, ButtonWidth, ButtonHeight);
        film.CollectButton.DoOnClick += film.CloseBtn;
        film.CollectButton.IsDefault = true;
        film.Question = MakeQuestion(film, card.Node);
    });

    /// <summary>From one side of the window to the other, rising and sinking a little.</summary>
    private static Action<float> Fly(Node window)
    {
        var sky = Node.Filling("Sky", window);
        // Without the mask the balloon would show beside the window at both ends of its way.
        sky.Add<RectMask>(mask => mask.Radius = 48);
        var balloon = Surfaces.Art(sky, "balloon", 0, BalloonY, BalloonWidth, BalloonHeight).Node.Rect;
        // Half of both widths, (852 + 104) / 2 = 478: at -478 the balloon's right edge just
        // touches the window's left edge at -426, so it starts and ends out of sight.
        var way = (WindowWidth + BalloonWidth) / 2;
        // Share runs from 0 to 1. The height is -190 at the start, middle and end, -146 at a
        // quarter and -234 at three quarters.
        return share => balloon.AnchoredPosition = new(
            float.Lerp(-way, way, share), BalloonRise * MathF.Sin(share * MathF.Tau) - BalloonY);
    }

    private static void MakeDial(FilmPopup film, Node card)
    {
        // 92 + 480 = 572, the window's lower edge, so ring, seconds and tick share one centre
        // there.
        var y = WindowTop + WindowHeight;
        film.Dial = Rings.Countdown(card, 0, y, DialRadius);
        film.SecondsText = Texts.Centred(card, "", Lettering.Number(85), 0, y, 150).Raw();
        film.Tick = new Node("Tick", card);
        film.Tick.Rect.Top(0, y, 110, 110);
        film.Tick.Add(new PartView { Part = new TickPart(Theme.Style.Colour.Jade, 0), RaycastTarget = false });
    }

    private static Node MakeQuestion(FilmPopup film, Node card)
    {
        var question = Node.Filling("Question", card);
        Texts.Centred(question, "Leave now? You will not get the reward.", Lettering.Text(44), 0, WordsY, 840);
        var stay = Buttons.Primary(question, "Stay", -AnswerX, ButtonsY, AnswerWidth, ButtonHeight);
        stay.DoOnClick += film.StayBtn;
        stay.IsDefault = true;
        // Only this button calls Close directly; the card's cross and Collect both go through
        // CloseBtn.
        Buttons.Second(question, "Leave", AnswerX, ButtonsY, AnswerWidth, ButtonHeight).DoOnClick += () => film.Close();
        return question;
    }
}
