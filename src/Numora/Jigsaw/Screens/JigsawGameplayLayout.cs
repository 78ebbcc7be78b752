/*
 * Builds the node tree of the gameplay popup and hands its parts to the popup's properties. Each
 * part gets a place for the tall window and, through Wide, a second one for the wide window. The
 * hint line is made before the fill button, which needs it, and the hand comes last, so that it
 * lies over the button it points at.
 */
using Engine.Motion;
using Engine.Scene;
using Numora.Jigsaw.Puzzles;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Jigsaw.Screens;

/// <summary>Boxes, picture and one button on a card over the level; in a wide window the picture lies beside the others.</summary>
internal static class JigsawGameplayLayout
{
    private const float Top = 360;
    private const float Height = 1700;
    private const float Width = 1080;
    private const float BoxesY = 198;
    private const float BoxScale = 0.8f;
    private const float PictureY = 830;
    private const float PictureSize = 918;
    private const float ButtonY = 1474;
    private const float ToasterY = 2250;
    private const float HandSize = 290;
    private const float TapSeconds = 1.1f;
    private const float TapDepth = 0.1f;

    private const float WideWidth = 1600;
    private const float WideHeight = 1130;
    private const float WidePictureX = -267;
    private const float WidePictureY = 577;
    private const float WidePictureSize = 930;
    private const float WideButtonX = 509;
    private const float WideButtonY = 999;
    private const float WideToaster = 30;

    public static ITemplate Template => ScreenTemplate.Of<JigsawGameplayPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "", Top, Height, Width);
        // The wide card keeps the middle of the tall one: 360 + 1700 / 2 = 1210.
        card.Node.Rect.Wide(0, Top + Height / 2, WideWidth, WideHeight);
        popup.EventNameText = card.Title;
        popup.CloseButton = card.Close.Node;
        card.Close.DoOnClick += popup.OnCloseBtnClick;
        popup.RewardBoxes = RewardBoxRow.Make(card.Node, BoxesY, 196, new BoxColumn(344, 476, 160, 128), BoxScale);
        // The wide card ends at 1210 + 1130 / 2 = 1775, so the hint stands 30 below it, at 1805. A
        // change of Top or of either height moves it along.
        var toaster = HintLine.Make(content, ToasterY).Wide(0, Top + (Height + WideHeight) / 2 + WideToaster);
        popup.FillButton = JigsawScreenLayout.MakeFillButton(card.Node, 0, ButtonY, 800, toaster).Wide(WideButtonX, WideButtonY, 490, 156);
        popup.Puzzle = PuzzleLayout.Make(card.Node, PictureY, PictureSize).Wide(WidePictureX, WidePictureY, WidePictureSize, WidePictureSize);
        popup.FtueHand = MakeHand(card.Node);
    });

    private static Node MakeHand(Node card)
    {
        // Both places are offsets from the button's own, so the hand follows when the button is
        // moved.
        var hand = Surfaces.Art(card, "hand", 340, ButtonY + 160, HandSize).Wide(WideButtonX + 130, WideButtonY + 150).Node;
        // Scales the hand to imitate a tap: a curve value of 0 leaves it at 1, a value of 1
        // shrinks it to 0.9.
        hand.Add(new Breath { Every = TapSeconds, Move = time => hand.Rect.Scale = 1 - TapDepth * Curve.ThereAndBack.At(time) });
        return hand;
    }
}
