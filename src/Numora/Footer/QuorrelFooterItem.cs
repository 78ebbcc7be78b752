using Engine.Scene;
using Tolvane.Footer;

namespace Numora.Footer;

/// <summary>A tab whose picture is large and stands on a plate while it is selected.</summary>
internal sealed class QuorrelFooterItem : FooterItem
{
    private const float SelectedIcon = 128;
    private const float SelectedIconPlace = 36;
    private const float Glyph = 92;
    private const float GlyphPlace = 109;

    public required Node LabelContainer { get; init; }

    protected override void SetLabelState(bool shown)
    {
        LabelContainer.SetActive(shown);
        var size = shown ? SelectedIcon : Glyph;
        Icon.Node.Rect.Top(0, shown ? SelectedIconPlace : GlyphPlace, size, size);
    }
}
