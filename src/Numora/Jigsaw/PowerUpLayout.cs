/*
 * Builds the button for double pieces in two sizes. Large and Small each make a node, a face, the
 * offer ("+20m" with a video sign) and a text for the time, then pass them to Finish. Finish adds
 * the power-up component that works with these parts, and ties the click to it.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Jigsaw;

/// <summary>The button for double pieces, large beside a picture and small above a level.</summary>
internal static class PowerUpLayout
{
    private const float LargeWidth = 330;
    private const float LargeHeight = 190;
    /// <summary>
    /// The middle of the column beside the large art, shared by offer, video sign and time.
    /// </summary>
    private const float LargeRight = 62;

    /// <summary>All in one line, on the low button of a wide window.</summary>
    private const float WideMiddle = 52;
    private const float SmallWidth = 184;
    private const float SmallHeight = 64;
    /// <summary>
    /// The face's foot, which is left out when the contents are centred.
    /// </summary>
    private const float SmallFoot = 6;

    public static JigsawMultiplierPowerUp Large(Node parent, float x, float y, HintLine toaster)
    {
        var node = new Node("DoublePieces");
        node.Rect.Top(x, y, LargeWidth, LargeHeight);
        var face = Buttons.AddFace(node, ButtonKind.Lilac, Theme.Style.Radius.BigButton, Theme.Style.Button.Foot);
        Surfaces.Art(face.Content, "double-pieces", -78, 88, 138).Wide(-154, WideMiddle, 92, 92);
        // Offer and video sign stand one above the other, at 58 and 124; in a wide window they
        // move side by side, at 10 and 140.
        var offer = Texts.Centred(face.Content, "+20m", Lettering.Count(46), LargeRight, 58, 160).Wide(10, WideMiddle).Raw();
        var video = Surfaces.Art(face.Content, "video", LargeRight, 124, 62, Theme.Style.Colour.Porcelain).Wide(140, WideMiddle).Node;
        // The time lies at 88, in the same room as the offer. It starts empty, so the two do not
        // collide at first; offer and sign go into one list to be handled together.
        return Finish(parent, node, face, Texts.Centred(face.Content, "", Lettering.Count(42), LargeRight, 88, 170).Wide(40, WideMiddle).Raw(), [offer.Node, video], toaster);
    }

    public static JigsawMultiplierPowerUp Small(Node parent, float x, float y, HintLine toaster)
    {
        var node = new Node("DoublePieces");
        node.Rect.Top(x, y, SmallWidth, SmallHeight);
        // Half the height as radius gives fully round ends.
        var face = Buttons.AddFace(node, ButtonKind.Lilac, SmallHeight / 2, SmallFoot, light: 3, small: true);
        // (64 - 6) / 2 = 29, the middle of the part above the foot.
        var middle = (SmallHeight - SmallFoot) / 2;
        var offer = Texts.Centred(face.Content, "+20m", Lettering.Count(34), -26, middle, 110).Raw();
        var video = Surfaces.Art(face.Content, "video", 54, middle, 40, Theme.Style.Colour.Porcelain).Node;
        return Finish(parent, node, face, Texts.Centred(face.Content, "", Lettering.Count(32), 0, middle, 164).Raw(), [offer.Node, video], toaster);
    }

    private static JigsawMultiplierPowerUp Finish(
        Node parent, Node node, ButtonFace face, VelkoText time, IReadOnlyList<Node> offer, HintLine toaster)
    {
        // The component only gets a callback for the running state and needs to know nothing of
        // the face: jade while running, lilac otherwise.
        var powerUp = node.Add(new JigsawMultiplierPowerUp
        {
            TimerText = time,
            Offer = offer,
            ShowRunning = isRunning => face.Kind = isRunning ? ButtonKind.Jade : ButtonKind.Lilac,
            Toaster = toaster,
        });
        // Comes after the component is made, since the click calls it.
        Buttons.Finish(node, face, parent, null).DoOnClick += powerUp.OnPowerUpClick;
        return powerUp;
    }
}
