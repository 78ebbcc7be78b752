using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Screens.Notices;

namespace Numora.Screens;

internal static class ToasterLayout
{
    private const float Place = 2000;
    private const float Height = 104;
    private const float Padding = 60;
    private const float LargestWidth = 1080;

    public static ITemplate Template => new Template<GenericToaster>(Build);

    private static GenericToaster Build()
    {
        var node = Node.Filling("Toaster");
        var text = Plates.Make(
            node, Parts.Toaster, "", Lettering.Label(40, Theme.Style.Colour.Porcelain), 0, Place, Height, Padding, maxWidth: LargestWidth);
        node.Add(new NoticePlace { Plate = text.Node.Parent!, Usual = Place });
        return node.Add(new GenericToaster
        {
            ToasterText = text,
            CanvasGroup = node.Add<CanvasGroup>(group => group.BlocksRaycasts = false),
        });
    }
}
