/*
 * Builds the two screens that can close the first steps: one opens the next chapter, the other
 * only offers the way home. Each template gives its widgets a place for a tall window and, through
 * Wide, a second one for a wide window. The first also hands its widgets to the animation
 * controller, which the screen then drives.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Chapters;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Tutorial.Ending;

internal static class FtueLevelCompleteLayout
{
    private const float RingMiddle = 640;
    private const float TextMiddle = 1214;
    private const float ButtonMiddle = 2085;
    private const float WideRingMiddle = 470;
    private const float WideTextMiddle = 970;
    private const float WideButtonMiddle = 1200;
    private const float WideWordmarkMiddle = 560;

    public static ITemplate Template => ScreenTemplate.Of<FtueLevelCompleteScreen>((screen, background, content) =>
    {
        screen.Backdrop = Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        var burst = DropBurst.Make(content, RingMiddle).Wide(0, WideRingMiddle);
        var ring = Rings.Chapter(content, 0, RingMiddle);
        ring.Node.Rect.Wide(0, WideRingMiddle);
        var text = Texts.Centred(content, "You are ready", Lettering.Scene(124), 0, TextMiddle, 1080).Wide(0, WideTextMiddle);
        var button = Buttons.Primary(content, "Start your journey", 0, ButtonMiddle, 900).Wide(0, WideButtonMiddle);
        button.IsDefault = true;
        button.DoOnClick += screen.NextChapterButton;
        // Comes last because it gathers the widgets made above. The screen's Initialize calls
        // Prepare on it, so the property must be set before that runs.
        screen.Animation = content.Add(new FtueLevelCompleteAnimController
        {
            Backdrop = screen.Backdrop,
            Ring = ring,
            RingGroup = ring.Node.Add<CanvasGroup>(),
            Burst = burst,
            Text = text.Node.Add<CanvasGroup>(),
            Button = button.Node.Add<CanvasGroup>(),
        });
    });

    public static ITemplate BackToHome => ScreenTemplate.Of<FtueBackToHomeScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, 0);
        Surfaces.Art(content, "wordmark", 0, 400, 760, 260).Wide(0, WideWordmarkMiddle);
        Buttons.Primary(content, "HOME", 0, ButtonMiddle, 900).Wide(0, WideButtonMiddle).DoOnClick += screen.HomeButtonClicked;
    });
}
