/*
 * Builds the node tree of the streak popup and hands the popup the parts that change later. The
 * template dims the background, lays a page over the content that catches taps, and puts light,
 * card, flame, texts and bar on it. The texts start empty, because DailyQuestStreakPopup.Show
 * writes them; the properties set here must therefore be filled before Show runs.
 */
using Engine.Drawing.Particles;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>A great flame on the edge of a card, in its own light.</summary>
internal static class DailyQuestStreakLayout
{
    private const float Top = 840;
    private const float Width = 900;
    private const float Height = 880;
    private const float FlameSize = 430;
    private const float NumberOutline = 0.26f;

    /// <summary>Around the flame.</summary>
    private static readonly (float X, float Y, float Size)[] Sparkles =
        [(-250, -100, 72), (170, -172, 44), (262, -42, 84), (-300, 40, 34), (-190, 140, 38), (216, 128, 34)];

    public static ITemplate Template => ScreenTemplate.Of<DailyQuestStreakPopup>((popup, background, content) =>
    {
        Cards.Dim(background);
        // The card lies in it, so that a tap there counts as well.
        var page = Node.Filling("Page", TapAnywhere.Make(content, "TapToSkip", popup.OnTapped).Node);
        Lights.Halo(page, Top, 1100, Theme.Style.Colour.HoneyLight, 260);
        var card = Cards.Plain(page, Top, Height, Width);
        Lights.Glow(card, 0, 60, 330, Theme.Style.Colour.Honey, 0.4f);
        foreach (var (x, y, size) in Sparkles)
            Surfaces.Art(card, "sparkle", x, y, size).Colour = Theme.Style.Colour.Honey;
        // The flame is kept by the popup, which swaps its sprite and springs its scale.
        popup.StreakIcon = Surfaces.Art(card, "streak-1", 0, 0, FlameSize);
        // The number is a child of the flame's node, so it grows and shrinks with each spring. Its
        // y is 430 / 2 + 70 = 285, below the middle of the flame.
        popup.StreakText = Texts.Centred(popup.StreakIcon.Node, "", Lettering.Scene(200), 0, FlameSize / 2 + 70, 360).Raw();
        popup.StreakText.OutlineWidth = NumberOutline;
        popup.StreakText.OutlineDrop = 0;
        popup.Stars = MakeStars(card);
        popup.DaysText = Texts.Centred(card, "", Lettering.Display(80), 0, 300, 800);
        popup.StreakIncreaseText = Texts.Centred(card, "", Lettering.Text(46, Theme.Style.Colour.InkSoft), 0, 392, 800);
        popup.ProgressBar = StreakBar.Make(card, 512, 800);
        // The close button and Continue both lead to CloseBtn, so either way out closes the popup
        // alike.
        Buttons.Close(card).DoOnClick += popup.CloseBtn;
        var next = Buttons.Primary(card, "Continue", 0, 730, 600, 160);
        next.IsDefault = true;
        next.DoOnClick += popup.CloseBtn;
    });

    private static ParticleEmitter MakeStars(Node card)
    {
        var stars = SparkleBurst.Large(card);
        stars.Node.Rect.Top(0, 0, 0, 0);
        stars.Colour = Theme.Style.Colour.Honey;
        return stars;
    }
}
