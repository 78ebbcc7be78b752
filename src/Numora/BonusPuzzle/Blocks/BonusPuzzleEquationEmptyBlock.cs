/*
 * Shows either the waiting pane or the found result. Initialize stores the answer, returns to the
 * pane and listens for answers; a right one then swaps the two and plays the circle. It has to be
 * called for each new equation.
 */
using System.Globalization;
using Engine.Scene;
using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>The place of the result: behind frosted glass until it is found.</summary>
internal sealed class BonusPuzzleEquationEmptyBlock : EquationBlock
{
    /// <summary>
    /// Kept here because the text stays empty until the answer is found.
    /// </summary>
    private int _answer;

    public required VelkoText AnswerText { get; init; }

    public required Node CorrectAnswerBg { get; init; }

    public required Node EmptyBlockBg { get; init; }

    public required ExpandingCircle Circle { get; init; }

    public void Initialize(int correctAnswer)
    {
        _answer = correctAnswer;
        Circle.Reset();
        Show(isFound: false);
        Listen();
    }

    protected override void OnOptionClicked(BonusPuzzleOptionClickedSignal signal)
    {
        // After a wrong answer the pane stays, so the result is not given away.
        if (!signal.IsCorrectOptionClicked)
            return;

        Show(isFound: true);
        Circle.Play();
    }

    private void Show(bool isFound)
    {
        AnswerText.Text = isFound ? _answer.ToString(CultureInfo.InvariantCulture) : "";
        CorrectAnswerBg.SetActive(isFound);
        EmptyBlockBg.SetActive(!isFound);
    }
}
