/*
 * Shows a given number and plays its circle when the right answer is chosen. Initialize stops a
 * circle left from the last equation and listens again.
 */
using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Blocks;

internal sealed class BonusPuzzleEquationValueBlock : EquationBlock
{
    public required VelkoText EquationText { get; init; }

    public required ExpandingCircle Circle { get; init; }

    public void Initialize(string value)
    {
        EquationText.Text = value;
        Circle.Reset();
        Listen();
    }

    protected override void OnOptionClicked(BonusPuzzleOptionClickedSignal signal)
    {
        if (signal.IsCorrectOptionClicked)
            Circle.Play();
    }
}
