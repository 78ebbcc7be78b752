/*
 * Puts two faces on one raised button: the plain label, and a video glyph with a second label
 * beside it. Both video nodes start hidden, and all of them are handed to a GenericButton together
 * with a callback that repaints the button.
 */
using Engine.Scene;
using Numora.Look.Styles;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>A raised button that changes its colour and can promise a video.</summary>
internal static class GenericButtons
{
    private const float GlyphShare = 0.42f;

    public static GenericButton Make(Node parent, string text, float x, float y, float width, float height = 148)
    {
        var button = Buttons.Raised(parent, ButtonKind.Jade, text, x, y, width, height);
        var (plain, content) = (button.Label(), button.Face().Content);
        var video = Surfaces.Art(content, "video", 0, 0, height * GlyphShare);
        // At the default height of 148 the glyph is about 62 large and placed 67 from the left
        // edge; the second label begins at 104, past it.
        video.Node.Rect.Place(new(0, 0.5f), new(height * 0.45f, 0), new(height * GlyphShare, height * GlyphShare));
        video.Node.Add(new ButtonInk { Glyph = "video" });
        // Takes the plain label's font size, so that both texts match.
        var label = Texts.Centred(content, text, Lettering.Display(plain.FontSize), 0, 0, 0);
        label.Node.Rect.Fill(left: height * 0.7f, right: 36);
        label.Node.Add<ButtonInk>();
        label.Node.SetActive(false);
        video.Node.SetActive(false);
        return button.Node.Add(new GenericButton
        {
            Button = button,
            ButtonText = plain,
            W2eClaimText = label,
            W2eImage = video.Node,
            Paint = type => button.Face().Kind = KindOf(type),
        });
    }

    /// <summary>
    /// Any type but orange and blue gives jade, the kind the button is made with.
    /// </summary>
    private static ButtonKind KindOf(ButtonType type) => type switch
    {
        ButtonType.Orange => ButtonKind.Honey,
        ButtonType.Blue => ButtonKind.Sky,
        _ => ButtonKind.Jade,
    };
}
