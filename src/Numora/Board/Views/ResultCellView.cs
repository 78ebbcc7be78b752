using System.Globalization;
using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Styles;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Numora.Board;

/// <summary>
/// A given result of a daily board. A plate on its lower edge shows what the equation amounts to so far; a tick
/// replaces it when that is right.
/// </summary>
internal sealed class ResultCellView : BaseCellView
{
    /// <summary>Text size of the total beside that of the result.</summary>
    private const float TotalShare = 0.53f;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    public VelkoText? TotalText { get; init; }

    public Node? TotalPlate { get; init; }

    public Graphic? Tick { get; init; }

    public override void Initialize(GridController? gridController, Cell cellData)
    {
        base.Initialize(gridController, cellData);
        SetNeutralState();
    }

    public override void SetNeutralState() => Show(CellLook.Result);

    public override void SetCorrectState() => Show(CellLook.Correct);

    public override void SetIncorrectState() => Show(CellLook.Wrong);

    public override void SetContentTextSize(float size)
    {
        base.SetContentTextSize(size);
        if (TotalText is { } total)
            total.FontSize = size * TotalShare;
    }

    protected override void OnEnabled()
    {
        _signalBus.Register<ResultCellValueSignal>(OnResultCellValue);
    }

    protected override void OnDisabled() => _signalBus.Unregister<ResultCellValueSignal>(OnResultCellValue);

    private void OnResultCellValue(ResultCellValueSignal signal)
    {
        if (signal.Cell == Cell && TotalText is { } total)
            total.Text = signal.Value.ToString(CultureInfo.InvariantCulture);
    }

    private void Show(CellLook look)
    {
        Face?.Show(look);
        Tick?.Node.SetActive(look == CellLook.Correct);
        TotalPlate?.SetActive(look != CellLook.Correct);
    }
}
