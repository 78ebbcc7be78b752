using System.Globalization;
using Engine.Typography;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Board;

/// <summary>A number or a sign on a cell or a tile, the same in every language. Longer numbers are written smaller.</summary>
internal sealed class CellText : VelkoText
{
    private const float Smallest = 12;

    private float _size;
    private float _spacing;
    private bool _isLarge;

    public CellText()
    {
        ShouldLocalise = false;
        RichText = false;
        RaycastTarget = false;
        Align = HorizontalAlign.InkCentre;
        Wrap = false;
        AutoSize = true;
        MinFontSize = Smallest;
        this.Apply(Lettering.Number(Smallest));
        Changed += _ => Fit();
    }

    private static CellStyle Style => Theme.Style.Cell;

    /// <param name="size">Of a single figure, in canvas units.</param>
    /// <param name="fonts">Knows whether the font is the large one.</param>
    public void SetSize(float size, CellFontSizeManager? fonts)
    {
        _size = size;
        _isLarge = fonts?.IsLargeFontEnabled() == true;
        _spacing = fonts?.GetCellFontSizeMultiplier(CellFontSizeType.CharacterDiff) ?? 0;
        Fit();
    }

    private void Fit()
    {
        var isNumber = int.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out _);
        var isLong = isNumber && Text.Length > 2;
        var voice = isLong ? Theme.Style.Type.NumberLong : Theme.Style.Type.Number;
        FontSize = _size * (isNumber ? ShareOf(Text.Length) : 1);
        Stretch = Text == CellSigns.Times ? Style.Sign.TimesStretch : voice.Stretch;
        CharacterSpacing = _spacing == 0 ? voice.Tracking * 100 : _spacing;
    }

    private float ShareOf(int figures)
    {
        var shares = _isLarge ? Style.NumberLarge : Style.Number;
        return shares[Math.Clamp(figures, 1, shares.Count) - 1] / shares[0];
    }
}
