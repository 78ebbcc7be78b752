/*
 * Builds the coin offer's pill and hangs it on the tray of a gameplay screen. Place does nothing
 * unless the experiment is on; otherwise it lets Make assemble surface, images, text and button,
 * then stores the node in the screen's references, positions it and routes its press through the
 * screen.
 */
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Scene;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Play.Screens;
using Tolvane.Core;

namespace Numora.Play.CoinOffer;

/// <summary>A small jade pill on the upper edge of the tray.</summary>
internal static class CoinOfferLayout
{
    private const float Width = 262;
    private const float Height = 64;
    private const float FromRightEnd = 40;

    /// <summary>Only where the experiment is on.</summary>
    public static void Place(BaseGameplayScreen screen)
    {
        if (!DependencyProvider.Get<GameBoardW2ECoinManager>().IsExperimentEnabled())
            return;

        var references = screen.GamePlayReferencesProvider;
        var pill = Make(references.RackTray.Tray);
        references.GameBoardW2ECoinButton = pill.Node;
        // The offset is that of the pill's middle: 40 + 262 / 2 puts it 171 left of the tray's
        // corner, which leaves 40 free beyond its right end.
        pill.Node.Rect.Place(new(1, 1), new(-FromRightEnd - Width / 2, 0), new(Width, Height));
        Buttons.On(pill.Node).DoOnClick += () => screen.Press(pill.OnButtonClicked);
    }

    internal static GameBoardW2ECoinButton Make(Node tray)
    {
        var node = new Node("CoinOffer");
        var jade = Theme.Style.Button[ButtonKind.Jade];
        Surfaces.On(node, new RaisedPart(jade.Face, jade.Foot, 6, Height / 2) { Shadow = Parts.Cast(Theme.Style.Shadow.Small) }, catches: true);
        // Across, places count from the pill's middle: the coin at 26 - 131 = -105 and the film at
        // 131 - 36 = 95, with the text between them.
        var coin = Surfaces.Art(node, "coin", 26 - Width / 2, Height / 2 - 3, 76);
        var film = Surfaces.Art(node, "video", Width / 2 - 36, Height / 2 - 3, 40, jade.Text);
        var time = Texts.Centred(node, "", Lettering.Count(34, jade.Text), 4, Height / 2 - 3, 128);
        var button = node.Add(new GameBoardW2ECoinButton
        {
            TimerText = time,
            CanvasGroup = node.Add<CanvasGroup>(),
            GrayScale = [node.Add<Greyscale>(), coin.Node.Add<Greyscale>(), film.Node.Add<Greyscale>()],
        });
        // Joins the tray last, when the button already holds the text, group and greys that it
        // draws with.
        node.SetParent(tray);
        return button;
    }
}
