/*
 * Builds the sheet that asks about personal ads, with one button for yes and one for no. Both come
 * from the same helper, which fixes their width, height and letter size, and each click goes to
 * its own method of QuestionSheet.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.House;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Privacy;

/// <summary>Two answers that look the same, so that none is the easier one.</summary>
internal static class QuestionLayout
{
    private const float Height = 700;
    private const float Width = 860;

    /// <summary>The name of the game stays in sight.</summary>
    private const float WideTop = 590;
    private const float ButtonHeight = 140;
    private const float TextSize = 58;

    public static ITemplate Template => ScreenTemplate.Of<QuestionSheet>((question, background, content) =>
    {
        Cards.Dim(background);
        // The question keeps the sheet as well, so it must be set while building.
        var sheet = question.Sheet = Cards.Sheet(content, Height, handle: false);
        sheet.Rect.Wide((rect, _) => rect.Top(0, WideTop + Height / 2, Theme.Style.Canvas.Width, Height));
        Texts.Centred(sheet, "May we choose ads for you personally?", Lettering.Display(TextSize), 0, 158, 820, lines: 2);
        // With a height of 140 the buttons fill 264 to 404 and 428 to 568, which leaves 24 between
        // them.
        Answer(sheet, "Yes", 334).DoOnClick += question.Yes;
        Answer(sheet, "No, keep them general", 498).DoOnClick += question.No;
        Texts.Centred(sheet, "This copy shows its own messages only.", Lettering.Text(40, Theme.Style.Colour.InkSoft), 0, 628, 900);
    });

    private static VelkoButton Answer(Node sheet, string text, float y)
    {
        var button = Buttons.Second(sheet, text, 0, y, Width, ButtonHeight);
        button.Label().FontSize = TextSize;
        return button;
    }
}
