using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>The picture of one cell. The grid tells it the state; each kind of cell has its own looks for it.</summary>
internal abstract class BaseCellView : Component, ICellView
{
    public CellText? ContentText { get; init; }

    /// <summary>The face that states colour and animations move; gaps have none.</summary>
    public CellFace? Face { get; init; }

    /// <summary>The pulse of a correct cell.</summary>
    public FeedbackPlayer? ScaleAnimation { get; init; }

    /// <summary>Takes the cell away when the level is over.</summary>
    public FeedbackPlayer? FadingAnimation { get; init; }

    public CellViewState CellViewState { get; private set; }

    public Cell Cell { get; private set; } = null!;

    /// <summary>None on the board of the first steps.</summary>
    protected GridController? GridController { get; private set; }

    protected CellFontSizeManager? CellFontSizeManager { get; private set; }

    public bool IsScaleAnimationPlaying => ScaleAnimation?.IsPlaying == true;

    public virtual void Initialize(GridController? gridController, Cell cellData)
    {
        CellViewState = CellViewState.Neutral;
        GridController = gridController;
        Cell = cellData;
        CellFontSizeManager = DependencyProvider.TryGetInstance<CellFontSizeManager>();
        Show(CellSigns.ToDisplay(cellData.Value));
    }

    /// <param name="content">The new text.</param>
    /// <param name="showPowerUpValue">Shows it only; otherwise it is the cell's value from now on.</param>
    public void UpdateCell(string content, bool showPowerUpValue)
    {
        Show(content);
        if (!showPowerUpValue)
            Cell.SetValue(content);
    }

    public void SetupCell(CellViewState cellViewState)
    {
        CellViewState = cellViewState;
        Action show = cellViewState switch
        {
            CellViewState.Correct => SetCorrectState,
            CellViewState.Incorrect => SetIncorrectState,
            _ => SetNeutralState,
        };
        show();
    }

    public void AnimateAndSetupCell(CellViewState cellViewState, EquationState state, float delay)
    {
        if (cellViewState == CellViewState.Correct && state == EquationState.Correct)
            AnimateAsCorrect(delay);
        else if (cellViewState == CellViewState.Incorrect && state == EquationState.Incorrect)
            AnimateAsInCorrect();
        else if (cellViewState == CellViewState.Neutral)
            AnimateAsNeutral();
        SetupCell(cellViewState);
    }

    /// <param name="size">Of a single figure, in canvas units.</param>
    public virtual void SetContentTextSize(float size) =>
        ContentText?.SetSize(size, CellFontSizeManager);

    public string? GetCellContent() => Cell.Value;

    public void HideCell()
    {
        if (FadingAnimation is { HasPlayed: false } fading)
            fading.Play();
    }

    /// <param name="delay">Seconds.</param>
    public virtual void AnimateAsCorrect(float delay = 0)
    {
        if (ScaleAnimation is not { } pulse)
            return;
        pulse.InitialDelay = delay;
        pulse.Play();
    }

    public virtual void AnimateAsInCorrect()
    {
    }

    public virtual void AnimateAsNeutral()
    {
    }

    /// <summary>The model outlives its picture: a board in progress is kept for the next time.</summary>
    protected override void OnDestroyed()
    {
        if (Cell?.CellView == this)
            Cell.CellView = null;
    }

    public virtual void PlayInCorrectSfx()
    {
    }

    public virtual void PlayCorrectSfx()
    {
    }

    public virtual void PlayTilePlacedSfx()
    {
    }

    public virtual void SetNeutralState()
    {
    }

    public virtual void SetCorrectState()
    {
    }

    public virtual void SetIncorrectState()
    {
    }

    public virtual void HighlightCell()
    {
    }

    public virtual void UnHighlightCell()
    {
    }

    private void Show(string content)
    {
        if (ContentText is { } text)
            text.Text = content;
    }
}
