/*
 * Catches screens in the middle of their entrance or exit. Coming and Going each make a scene
 * whose builder calls Show, which puts a screen into a container, and then starts the animation on
 * the screen it returns. The type of animation also decides whether the screen looks like a popup
 * or fills the page.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Screens;
using Tolvane.Screens.Host;

namespace Gallery.Scenes;

/// <summary>How screens and popups come and go, a third and two thirds on the way.</summary>
internal static class TransitionScenes
{
    private const string Popup = "Popup";

    public static GalleryScene[] List { get; } =
    [
        Coming(ScreenAnimationType.LeftToRight, 0.3),
        Coming(ScreenAnimationType.RightToLeft, 0.3),
        Coming(ScreenAnimationType.FadeScreen, 0.3),
        Coming(ScreenAnimationType.BottomToTopFadeInSlow, 0.6),
        Coming(ScreenAnimationType.FadePopup, 0.3),
        Coming(ScreenAnimationType.FadeAndScalePopup, 0.3),
        Going(ScreenAnimationType.RightToLeft),
        Going(ScreenAnimationType.FadePopup),
    ];

    /// <summary>
    /// The seconds only set the moments of the pictures, 0.1 and 0.2 for 0.3, and don't change the
    /// animation; they have to be kept in step with its length.
    /// </summary>
    private static GalleryScene Coming(ScreenAnimationType type, double seconds) =>
        new($"comes-{type}", page => Show(page, type).IntroAnimation(null, type)) { Moments = [seconds / 3, seconds * 2 / 3] };

    private static GalleryScene Going(ScreenAnimationType type) =>
        new($"goes-{type}", page => Show(page, type).OutroAnimation(null, type)) { Moments = [0.07, 0.14] };

    private static ZumScreen Show(Node page, ScreenAnimationType type)
    {
        // Added before the container, so that it lies underneath and shows how much the screen
        // covers on its way.
        Buttons.Primary(page, "The screen below", 0, 1278).Label().Raw();
        var container = ZumScreenContainer.Build();
        container.Node.SetParent(page);
        var screen = ScreenTemplate.Of<Shown>((_, background, content) => Fill(background, content, type.ToString().EndsWith(Popup, StringComparison.Ordinal)))
            .Create(null);
        container.SetScreen(screen);
        return screen;
    }

    private static void Fill(Node background, Node content, bool isPopup)
    {
        if (isPopup)
            Cards.Dim(background);
        else
            Surfaces.On(background, new FlatPart(Theme.Style.Colour.Jade, 0));
        Cards.Popup(content, "Settings", 800, 900);
    }

    private sealed class Shown : ZumScreen;
}
