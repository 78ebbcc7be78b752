using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Numora.Footer;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Common.Platform;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Screens.Notices;

namespace Numora.Screens;

/// <summary>
/// Notices stand in the line of the house's messages, whose words make way: on every screen, and under every popup, nothing
/// else is read there. Without that line they stand at the lower edge, or on the tabs, which can then be seen and pressed.
/// </summary>
internal static class ToasterLayout
{
    private const float WidePlace = 44;
    private const float Height = 104;
    private const float WideHeight = 76;
    private const float Padding = 60;
    private const float LargestWidth = 1080;

    /// <summary>The middle of the line, which is higher on tablets.</summary>
    private static float Place => TabletUtils.IsTablet ? 100 : 90;

    private static bool AreTabsLowest =>
        ScreenManager.HasTabs && !ScreenManager.IsAnyPopupOpen() && !DependencyProvider.Get<GameCallbacksHandler>().BannerState;

    private static float TabsHeight => GameHost.Require().Stage.IsWide ? FooterLayout.WideHeight : FooterLayout.Height;

    public static ITemplate Template => new Template<GenericToaster>(Build);

    private static GenericToaster Build()
    {
        var node = Node.Filling("Toaster");
        var text = Plates.Make(
            node, Parts.Toaster, "", Lettering.Label(40, Theme.Style.Colour.Porcelain), 0, 0, Height, Padding, maxWidth: LargestWidth);
        var plate = text.Node.Parent!.Rect;
        plate.Bottom(0, Place, Height, Height).Wide((rect, _) => rect.Bottom(0, WidePlace, rect.SizeDelta.X, WideHeight));
        return node.Add(new GenericToaster
        {
            ToasterText = text,
            Coming = () => node.Rect.AnchoredPosition = new(0, AreTabsLowest ? TabsHeight : 0),
            CanvasGroup = node.Add<CanvasGroup>(group => group.BlocksRaycasts = false),
        });
    }
}
