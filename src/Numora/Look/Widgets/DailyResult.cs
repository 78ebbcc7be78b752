using Engine.Scene;
using Engine.Typography;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>
/// The wanted result of an equation on the daily board: a circle with the running total on its lower edge, and a tick
/// in its place once the equation is right.
/// </summary>
internal sealed class DailyResult : Component
{
    private const float Raised = 0.085f;
    private const float PlateWidth = 0.6f;
    private const float PlateHeight = 0.35f;
    private const float TotalSize = 0.265f;
    private const float TickRadius = 0.155f;
    private const float LowerEdge = 0.9f;

    private PartView _face = null!;
    private VelkoText _result = null!;
    private VelkoText _total = null!;
    private Node _plate = null!;
    private Node _tick = null!;

    /// <param name="cell">Size of a cell of the board.</param>
    public static DailyResult Make(Node parent, float x, float y, float cell)
    {
        var node = new Node("Result", parent);
        node.Rect.Top(x, y, cell, cell);
        return node.Add<DailyResult>(result => result.Build(cell));
    }

    /// <param name="look">Result while numbers are missing, then correct or wrong.</param>
    public void Show(string result, string total, CellLook look)
    {
        _face.Part = Parts.Cell(look, round: true);
        _result.Text = result;
        _result.Colour = Theme.Style.Cell.States[look].Text!.Value;
        _total.Text = total;
        _plate.SetActive(look != CellLook.Correct);
        _tick.SetActive(look == CellLook.Correct);
    }

    private void Build(float cell)
    {
        var colour = Theme.Style.Colour;
        _face = Surfaces.Part(Node, Parts.Cell(CellLook.Result, round: true), 0, cell / 2, cell, cell);
        _result = Texts.Centred(Node, "", Lettering.Number(cell * Theme.Style.Cell.ResultNumber), 0, cell * (0.5f - Raised), cell).Raw();
        _result.Align = HorizontalAlign.InkCentre;
        var plate = new FlatPart(colour.PlumDeep) { Border = new Border(colour.PlumLight, 3) };
        _plate = Surfaces.Part(Node, plate, 0, cell * LowerEdge, cell * PlateWidth, cell * PlateHeight).Node;
        _total = Texts.Centred(_plate, "", Lettering.Count(cell * TotalSize), 0, cell * PlateHeight / 2, cell * PlateWidth).Raw();
        var tick = new TickPart(colour.Jade, cell * 0.02f);
        _tick = Surfaces.Part(Node, tick, 0, cell * LowerEdge, 2 * TickRadius * cell, 2 * TickRadius * cell).Node;
    }
}
