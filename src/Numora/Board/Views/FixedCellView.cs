using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;

namespace Numora.Board;

/// <summary>
/// A given number, or a sign. Numbers are flat tiles; signs are printed on the tray, and in a correct equation a link
/// joins the tiles below them.
/// </summary>
internal sealed class FixedCellView : BaseCellView
{
    private const float TurnedUp = 90;

    /// <summary>The bar under a sign; given numbers have none.</summary>
    public Node? Link { get; init; }

    private bool IsSign => Link != null;

    public override void Initialize(GridController? gridController, Cell cellData)
    {
        base.Initialize(gridController, cellData);
        if (Link is { } link && cellData.Grid?.GetUpCell(cellData) is { CellType: CellType.Equation })
            link.Rect.RotationZ = TurnedUp;
        SetNeutralState();
    }

    /// <summary>The links slide out once their neighbours have lit up.</summary>
    public override void AnimateAsCorrect(float delay = 0)
    {
        base.AnimateAsCorrect(delay);
        if (Link is not { ActiveSelf: false } link)
            return;

        var motion = Theme.Style.Motion;
        link.Rect.LocalScale = new(0, 1, 1);
        Tween.Scale(link.Rect, 1, motion.CorrectPulse, motion.Ease.Out, delay + motion.CorrectPulse / 2);
    }

    public override void SetNeutralState() => Show(IsSign ? CellLook.Symbol : CellLook.Given, isLinked: false);

    public override void SetCorrectState() => Show(IsSign ? CellLook.SymbolCorrect : CellLook.Correct, isLinked: true);

    public override void SetIncorrectState() => Show(IsSign ? CellLook.SymbolWrong : CellLook.Wrong, isLinked: false);

    private void Show(CellLook look, bool isLinked)
    {
        Face?.Show(look);
        if (Link is not { } link || link.ActiveSelf == isLinked)
            return;

        if (!isLinked)
        {
            Tween.StopAll(link);
            link.Rect.Scale = 1;
        }

        link.SetActive(isLinked);
    }
}
