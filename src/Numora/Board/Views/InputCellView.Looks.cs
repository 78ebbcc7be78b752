using System.Numerics;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Board;

internal sealed partial class InputCellView
{
    /// <summary>Carries the face; a tile that was let go comes to rest with it.</summary>
    public Node? Seat { get; init; }

    /// <summary>Shown while the cell is selected: the ring of an empty cell, and that around a tile.</summary>
    public Node? SelectedCellBorder { get; init; }

    public Node? SelectedTileBorder { get; init; }

    /// <summary>Shown while the pick hint waits for a cell.</summary>
    public Node? PulsatingBorder { get; init; }

    public FeedbackPlayer? ShakeAnim { get; init; }

    public FeedbackPlayer? HintPowerUpWrongCellAnim { get; init; }

    /// <summary>The glow of the cell that a bubble belongs to.</summary>
    public Node? W2EHighlight { get; init; }

    private bool IsEmpty => string.IsNullOrEmpty(ContentText?.Text);

    public override void HighlightCell() => ToggleSelection(true);

    public override void UnHighlightCell() => ToggleSelection(false);

    public void ToggleSelection(bool value)
    {
        SelectedCellBorder?.SetActive(value && IsEmpty);
        SelectedTileBorder?.SetActive(value && !IsEmpty);
    }

    public void PulsateCell(bool value) => PulsatingBorder?.SetActive(value);

    public bool IsPulsating() => PulsatingBorder is { ActiveSelf: true };

    public void ToggleW2EHighlight(bool isOn)
    {
        if (!isOn || !IsPulsating())
            W2EHighlight?.SetActive(isOn);
    }

    /// <summary>Says that the number is wrong before a hint takes it out.</summary>
    public void PlayHintPowerUpWrongCellAnim(Action? onComplete)
    {
        SetIncorrectState();
        if (HintPowerUpWrongCellAnim is not { } animation)
        {
            onComplete?.Invoke();
            return;
        }

        animation.Completed += () =>
        {
            animation.RemoveCompletionListeners();
            animation.RestoreInitialValues();
            onComplete?.Invoke();
        };
        animation.Play();
    }

    /// <summary>Lets the face glide from where the tile was let go into its place.</summary>
    /// <param name="tile">Still as the player held it.</param>
    public void SettleFrom(DraggableTileView tile)
    {
        if (Seat is not { } seat)
            return;

        var motion = Theme.Style.Motion;
        Node.SetLast();
        seat.Rect.Position = tile.Node.Rect.Position;
        seat.Rect.Scale = tile.ShownSize / Math.Max(1, Node.Rect.Width);
        seat.Rect.RotationZ = tile.Lean;
        Tween.LocalPosition(seat.Rect, Vector3.Zero, motion.TileDrop, motion.Ease.Out);
        Tween.Scale(seat.Rect, 1, motion.TileDrop, motion.Ease.Spring);
        Tween.Rotation(seat.Rect, 0, motion.TileDrop, motion.Ease.Spring).OnComplete(ShowHoleIfEmpty);
        ToggleInteractivity(true);
    }

    /// <summary>A hint has just filled the cell.</summary>
    public void PlayHintGlow()
    {
        var glow = Surfaces.On(new Node("HintGlow", Node), Parts.BubbleCell);
        glow.Node.Rect.Share(0, 0, 1, 1);
        Tween.Alpha(glow, 0, Theme.Style.Motion.HintGlow, Ease.InQuad).OnComplete(() => glow.Node.Destroy());
    }

    public override void AnimateAsInCorrect() => ShakeAnim?.Play();

    public void SetPowerUpUsedColor() => Dress(CellViewState);

    public override void SetNeutralState() => Dress(CellViewState.Neutral);

    public override void SetCorrectState() => Dress(CellViewState.Correct);

    public override void SetIncorrectState() => Dress(CellViewState.Incorrect);

    private void ShowHoleIfEmpty() => ToggleInteractivity(IsEmpty);

    private void Dress(CellViewState state)
    {
        Seat?.SetActive(!IsEmpty);
        Face?.Show((state, IsPowerUpUsedCell) switch
        {
            (CellViewState.Correct, true) => CellLook.HintCorrect,
            (CellViewState.Incorrect, true) => CellLook.HintWrong,
            (_, true) => CellLook.Hint,
            (CellViewState.Correct, _) => CellLook.Correct,
            (CellViewState.Incorrect, _) => CellLook.Wrong,
            _ => CellLook.Filled,
        });
    }

    private void StopAnimations()
    {
        ScaleAnimation?.Stop();
        ScaleAnimation?.RestoreInitialValues();
        ShakeAnim?.Stop();
    }
}
