/*
 * Builds a jade button whose one face carries a plain text, a claim text and a video picture. Make
 * hides the last two and hands all three to a GenericButton on the button's node, together with a
 * Paint callback that recolours the face through KindOf.
 */
using Engine.Scene;
using Numora.Look.Styles;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>A raised button that changes its colour and can promise a video.</summary>
internal static class GenericButtons
{
    private const string Glyph = "video";

    public static GenericButton Make(Node parent, string text, float x, float y, float width, float height = 148)
    {
        var button = Buttons.Raised(parent, ButtonKind.Jade, text, x, y, width, height, Glyph);
        var (plain, content) = (button.Label(), button.Face().Content);
        var claim = Texts.Centred(content, text, Lettering.Display(plain.FontSize), 0, 0, 0);
        claim.Node.Add<ButtonInk>();
        claim.Node.SetActive(false);
        // Found by the name that Raised was given above, so both must use the same constant: a
        // miss gives null, and hiding it throws.
        var video = content.Find(Glyph)!;
        video.SetActive(false);
        return button.Node.Add(new GenericButton
        {
            Button = button,
            ButtonText = plain,
            W2eClaimText = claim,
            W2eImage = video,
            Paint = type => button.Face().Kind = KindOf(type),
        });
    }

    private static ButtonKind KindOf(ButtonType type) => type switch
    {
        ButtonType.Orange => ButtonKind.Honey,
        ButtonType.Blue => ButtonKind.Sky,
        _ => ButtonKind.Jade,
    };
}
