/*
 * Builds the popup that grants discounts: a dimmed background, a halo, the text for the minutes
 * and a centred row for the items. The popup also gets a template whose MakeItem builds a
 * DiscountItemAnim with its icon, text and spring, ready for Initialize and Animate.
 */
using Engine.Layout;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Grants;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>The helper in its light, with its price cut.</summary>
internal static class DiscountLayout
{
    /// <summary>
    /// Halo and row share this middle, and the minutes hang from it: at 1130 + 430 = 1560 in a tall
    /// window, at 560 + 430 = 990 in a wide one.
    /// </summary>
    private const float Middle = 1130;
    private const float WideMiddle = 560;
    private const float TimeBelow = 430;
    private const float Size = 340;

    public static ITemplate Template => ScreenTemplate.Of<VureRivuroRewardGrantAnim>((popup, background, content) =>
    {
        Cards.Dim(background, 0.94f);
        GrantLayout.PlaceLight(Lights.Halo(background, Middle, 1100, Theme.Style.Colour.HoneyLight, 330), 0, WideMiddle);
        popup.MinutesText = Texts.Centred(content, "", Lettering.Scene(72), 0, Middle + TimeBelow, 700).Wide(0, WideMiddle + TimeBelow);
        var row = new Node("Items", content);
        row.Rect.Top(0, Middle, 1080, Size).Wide(0, WideMiddle);
        row.Add<HorizontalGroup>(group => group.ChildAlignment = Alignment.MiddleCentre);
        // Both priorities get the same row, so all items stand side by side.
        popup.LowPriorityItemAnimationContainer = popup.HighPriorityItemAnimationContainer = row;
        popup.GenericAnimationTemplate = new Template<DiscountItemAnim>(MakeItem);
    });

    private static DiscountItemAnim MakeItem()
    {
        var node = new Node("Discount");
        node.Rect.Centre(0, 0, Size, Size);
        var icon = Surfaces.Art(node, "item-hint", 0, Size / 2, Size);
        // At 340 + 110 = 450 the text lies below the icon, whose middle is at 170.
        var text = Texts.Centred(node, "", Lettering.Scene(150, Theme.Style.Colour.HoneyLight), 0, Size + 110, 700).Raw();
        // The player scales the whole node from 0 to 1, so icon and price cut spring in together.
        return node.Add(new DiscountItemAnim
        {
            Icon = icon,
            QuantityText = text,
            Player = node.Add<FeedbackPlayer>()
                .With(new ScaleStep { Duration = 0.35f, RemapZero = 0, RemapOne = 1, Course = GrantLayout.Spring }),
        });
    }
}
