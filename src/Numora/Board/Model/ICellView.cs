namespace Numora.Board;

/// <summary>What the grid asks of the picture of a cell; a board without pictures has none.</summary>
internal interface ICellView
{
    void SetupCell(CellViewState cellViewState);

    /// <param name="state">State of the cell that was changed: only a matching one animates.</param>
    /// <param name="delay">Seconds before the animation starts.</param>
    void AnimateAndSetupCell(CellViewState cellViewState, EquationState state, float delay);

    void PlayCorrectSfx();

    void PlayInCorrectSfx();

    void PlayTilePlacedSfx();
}
