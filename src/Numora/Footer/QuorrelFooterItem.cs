using Engine.Hosting;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Footer;

namespace Numora.Footer;

/// <summary>
/// A tab whose picture is large and stands on a plate while it is selected. In a wide window its word stands beside the picture,
/// always: a pointer should not have to guess.
/// </summary>
internal sealed class QuorrelFooterItem : FooterItem
{
    public const float TextSize = 38;

    private const float SelectedIcon = 128;
    private const float SelectedIconPlace = 36;
    private const float Glyph = 92;
    private const float GlyphPlace = 109;
    private const float WideGlyph = 72;
    private const float WideRow = 76;
    private const float WideSelectedIcon = 96;
    private const float WideSelectedRow = 50;
    private const float WideLabelX = 48;
    private const float WideLabelWidth = 136;

    private bool _isShown;

    public required Node LabelContainer { get; init; }

    /// <summary>For the present shape of the window.</summary>
    public void Arrange()
    {
        var isWide = GameHost.Require().Stage.IsWide;
        LabelContainer.SetActive(_isShown || isWide);
        Label.Colour = _isShown || !isWide ? Theme.Style.Colour.Porcelain : Theme.Style.Colour.InkSoft;
        Texts.ShareSize([.. Node.Parent!.GetAllInChildren<FooterItem>(inactive: true).Select(tab => tab.Label)], TextSize);
    }

    protected override void SetLabelState(bool shown)
    {
        _isShown = shown;
        var size = shown ? SelectedIcon : Glyph;
        var (wideSize, wideX, wideY) = shown ? (WideSelectedIcon, -74, WideSelectedRow) : (WideGlyph, -70, WideRow);
        Icon.Node.Rect.Top(0, shown ? SelectedIconPlace : GlyphPlace, size, size).Wide(wideX, wideY, wideSize, wideSize);
        LabelContainer.Rect.Wide(WideLabelX, wideY, WideLabelWidth, LabelContainer.Rect.SizeDelta.Y);
        Arrange();
    }
}
