using System.Numerics;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Board;

/// <summary>What a cell looks like in a state, with its text in the middle of the raised part.</summary>
/// <param name="node">Carries the picture, moves with the animations.</param>
/// <param name="picture">Shows the part; null for signs, which are printed on the tray.</param>
/// <param name="text">The number or sign.</param>
/// <param name="isRound">Results are circles.</param>
internal sealed class CellFace(Node node, PartView? picture, CellText text, bool isRound = false)
{
    /// <summary>Free beside a text, as a share of the cell.</summary>
    private const float TextMargin = 0.08f;

    public Node Node => node;

    public CellText Text => text;

    /// <summary>How far the text stands above its place, as a share of the cell.</summary>
    public float TextRise { get; init; }

    public CellLook Look { get; private set; }

    public void Show(CellLook look)
    {
        var style = Theme.Style.Cell;
        Look = look;
        text.Colour = style.States[look].Text ?? Theme.Style.Colour.Ink;
        if (picture == null)
            return;

        picture.Part = Parts.Cell(look, isRound);
        PlaceText(style.Inset, CellPart.FootOf(style, look));
    }

    private void PlaceText(float inset, float foot)
    {
        text.Node.Rect.AnchorMin = new Vector2(TextMargin, inset + foot + TextRise);
        text.Node.Rect.AnchorMax = new Vector2(1 - TextMargin, 1 - inset + TextRise);
    }
}
