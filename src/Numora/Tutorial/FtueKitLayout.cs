/*
 * Builds the FtueScreen: a dimmed background, a speech card, a line that asks for a tap, a skip
 * button and a hand. The template creates each part and stores it, or the animation that moves it,
 * in a property of the screen. The card fades, while the tap line and the skip button get slides
 * from the shared Sliding helper. Taps anywhere and on the skip button go to the screen's own
 * handlers.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Screens;
using Tolvane.Sequences.Hands;
using Tolvane.Sequences.Kit;
using Tolvane.UI.Layout;

namespace Numora.Tutorial;

/// <summary>The look of the screen through which sequences talk to the player.</summary>
internal static class FtueKitLayout
{
    private const float SpeechMiddle = 1000;
    private const float WideSpeechMiddle = 720;
    private const float SpeechHeight = 256;
    private const float TapLineUp = 356;
    private const float SkipDown = 108;

    public static ITemplate Template => ScreenTemplate.Of<FtueScreen>((screen, background, content) =>
    {
        screen.Bg = Cards.Dim(background).Node;
        // Made before the other content, so that the skip button, added later, lies above it and
        // can take its own taps.
        screen.TapToContinueButton = TapAnywhere.Make(content, "Tap", screen.ButtonClicked);
        var speech = Cards.Speech(content, SpeechMiddle, SpeechHeight);
        speech.Rect.Wide(0, WideSpeechMiddle);
        var text = Texts.Centred(speech, "", Lettering.Text(56), 0, SpeechHeight / 2 - 6, Cards.Width - 120, lines: 2);
        screen.InfoPanel = speech.Add(new TextPanel { TextComp = text, PanelRt = speech.Rect });
        // The CanvasGroup sits on the card itself, so card and text fade as one.
        screen.InfoPanelAnim = speech.Add(new FadingAnim
        {
            CanvasGroup = speech.Add<CanvasGroup>(),
            MmPlayer = speech.Add<FeedbackPlayer>().With(new GroupAlphaStep()),
        });

        // The parent is the strip to move; sliding only the returned node would leave the rest of
        // the strip behind.
        var tapLine = Plates.TapLine(content, "Tap to continue", 0).Node.Parent!;
        screen.TapToContinuePanelAnim = Sliding(tapLine, content, SlideAnimDirection.SlideUp, TapLineUp);
        var skip = Buttons.Second(content, "Skip tutorial", 0, 0, 480);
        skip.DoOnClick += screen.SkipTutorialClicked;
        screen.SkipTutorialPanelAnim = Sliding(skip.Node, content, SlideAnimDirection.SlideDown, SkipDown);
        screen.FtueHand = MakeHand(content);
    });

    /// <summary>Its place is counted from the lower edge of the screen.</summary>
    private static SlideAnim Sliding(Node strip, Node content, SlideAnimDirection direction, float distance)
    {
        strip.Rect.AnchorMin = strip.Rect.AnchorMax = new Vector2(0.5f, 0);
        return strip.Add(new SlideAnim
        {
            RefScreenRt = content.Rect,
            SlideInDirection = direction,
            SlideDistance = distance,
            InitDistance = 100,
            MmPlayer = strip.Add<FeedbackPlayer>().With(new PositionStep()),
        });
    }

    /// <summary>
    /// The three gestures share one node and therefore one picture. Its pivot is the fingertip, so
    /// wherever the node is moved, the fingertip points there. MakePicture also starts its fade
    /// from invisible at once, while the screen is being built.
    /// </summary>
    private static FtueHandAnimation MakeHand(Node content)
    {
        var hand = Node.Point("Hand", content);
        return hand.Add(new FtueHandAnimation
        {
            Image = FtueHandLayout.MakePicture(hand),
            SingleTapHandAnim = hand.Add<SingleTapHandAnim>(),
            DualTapHandAnim = hand.Add<DualTapHandAnim>(),
            DragHandAnim = hand.Add<DragHandAnim>(),
        });
    }
}
