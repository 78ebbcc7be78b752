using Engine.Hosting;
using Engine.Layout;
using Engine.Scene;
using Engine.Typography;
using Numora.Look;
using Tolvane.Footer;

namespace Numora.Footer;

/// <summary>
/// A tab whose picture is large and stands on a plate while it is selected. In a wide window its word stands beside the picture,
/// always: a pointer should not have to guess. A long word makes its tab wider.
/// </summary>
internal sealed class QuorrelFooterItem : FooterItem
{
    public const float TextSize = 38;

    /// <summary>At least.</summary>
    public const float WideWidth = 295;

    private const float SelectedIcon = 128;
    private const float SelectedIconPlace = 36;
    private const float Glyph = 92;
    private const float GlyphPlace = 109;
    private const float WideGlyph = 72;
    private const float WideRow = 76;
    private const float WideSelectedIcon = 96;
    private const float WideSelectedRow = 50;
    private const float WideBeforeWord = 132;
    private const float WideAfterWord = 36;

    private bool _isShown;

    public required Node LabelContainer { get; init; }

    public required LayoutElement Room { get; init; }

    /// <summary>For the present shape of the window.</summary>
    public void Arrange()
    {
        var isWide = GameHost.Require().Stage.IsWide;
        LabelContainer.SetActive(_isShown || isWide);
        Label.Colour = _isShown || !isWide ? Theme.Style.Colour.Porcelain : Theme.Style.Colour.InkSoft;
        MakeRoom(Label);
    }

    protected override void OnCreated() => Label.Changed += MakeRoom;

    protected override void SetLabelState(bool shown)
    {
        _isShown = shown;
        var size = shown ? SelectedIcon : Glyph;
        var (wideSize, wideX, wideY) = shown ? (WideSelectedIcon, -74, WideSelectedRow) : (WideGlyph, -70, WideRow);
        Icon.Node.Rect.Top(0, shown ? SelectedIconPlace : GlyphPlace, size, size)
            .Wide((rect, _) => rect.Top(wideX, wideY, wideSize, wideSize).HangOn(0, WideWidth));
        LabelContainer.Rect.Wide((rect, _) => rect.Across(WideBeforeWord, WideAfterWord, wideY, rect.SizeDelta.Y));
        Arrange();
    }

    private void MakeRoom(TextLabel label) => Room.MinWidth = GameHost.Require().Stage.IsWide
        ? Math.Max(WideWidth, WideBeforeWord + label.PreferredSize().X + WideAfterWord)
        : 0;
}
