/*
 * Runs one answer from set-up to outcome. A click shows this block's own result and fires a signal
 * that all initialised option blocks hear, the clicked one too; hearing it locks them. Initialize
 * must run for each equation: it clears the last outcome and registers on the signal bus, and
 * Dispose or destruction ends that.
 */
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>One of the answers to choose from. The first answer to an equation is the only one.</summary>
internal sealed class BonusPuzzleEquationOptionBlock : Component, IDisposable
{
    private const float SwingSeconds = 0.34f;
    private const float SwingDegrees = 3.2f;
    /// <summary>
    /// A whole number of half turns, so the sine is back at zero when the swing ends.
    /// </summary>
    private const float SwingTurns = 2.5f;
    private const float SwellSeconds = 0.22f;
    private const float Swell = 0.05f;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    /// <summary>
    /// Kept apart from the button's lock, which is also set when the answers are only on show.
    /// </summary>
    private bool _isAnyOptionClicked;

    public required VelkoText OptionText { get; init; }

    public required AnswerButton OptionButton { get; init; }

    public required Node CorrectAnswerBg { get; init; }

    public required Node IncorrectAnswerBg { get; init; }

    public bool IsCorrectOption { get; private set; }

    /// <param name="isLocked">It only shows the answer: the game has not begun, or is being explained.</param>
    public void Initialize(string value, bool isCorrectOption, bool isLocked)
    {
        OptionText.Text = value;
        (IsCorrectOption, _isAnyOptionClicked, OptionButton.IsLocked) = (isCorrectOption, false, isLocked);
        Show(null);
        // A tween stopped midway would leave the block tilted or swollen, so rotation and scale
        // are put back after it.
        Tween.StopAll(Node);
        (Node.Rect.RotationZ, Node.Rect.Scale) = (0, 1);
        // Unregistering first keeps a reused block at one registration.
        Dispose();
        _signalBus.Register<BonusPuzzleOptionClickedSignal>(OnAnyOptionClicked);
    }

    public void OnClick()
    {
        // The flag is set by the handler of the signal fired below, not in this method.
        if (_isAnyOptionClicked)
            return;

        Show(isRight: IsCorrectOption);
        if (!IsCorrectOption)
            Swing();
        _signalBus.Fire(new BonusPuzzleOptionClickedSignal(IsCorrectOption));
    }

    public void Dispose() => _signalBus.Unregister<BonusPuzzleOptionClickedSignal>(OnAnyOptionClicked);

    protected override void OnDestroyed() => Dispose();

    /// <summary>After a wrong answer the right one stays hidden.</summary>
    private void OnAnyOptionClicked(BonusPuzzleOptionClickedSignal signal)
    {
        (_isAnyOptionClicked, OptionButton.IsLocked) = (true, true);
        if (!signal.IsCorrectOptionClicked || !IsCorrectOption)
            return;

        // After a click on this block this repeats what OnClick showed. The tutorial fires the
        // signal without a click, and then the right answer is revealed only here.
        Show(isRight: true);
        Tween.Run(Node, SwellSeconds, share => Node.Rect.Scale = 1 + Swell * MathF.Sin(share * MathF.PI), Ease.Linear);
    }

    /// <param name="isRight">Null before the answer.</param>
    private void Show(bool? isRight)
    {
        // Null equals neither true nor false, so both backgrounds are hidden before the answer.
        CorrectAnswerBg.SetActive(isRight == true);
        IncorrectAnswerBg.SetActive(isRight == false);
        OptionText.Colour = isRight switch
        {
            true => Theme.Style.Cell.CorrectInk,
            false => Theme.Style.Cell.States[Look.Styles.CellLook.Wrong].Text!.Value,
            _ => Theme.Style.Colour.Ink,
        };
    }

    /// <summary>
    /// The swing dies away with 1 - share: at a tenth of the time the sine is 1 and the tilt 3.2 *
    /// 0.9 = 2.88 degrees, at the end 0.
    /// </summary>
    private void Swing() => Tween.Run(
        Node,
        SwingSeconds,
        share => Node.Rect.RotationZ = SwingDegrees * (1 - share) * MathF.Sin(share * SwingTurns * 2 * MathF.PI),
        Ease.Linear);
}
