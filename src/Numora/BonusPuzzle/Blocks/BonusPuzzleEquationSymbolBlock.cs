/*
 * Shows a sign of the equation; it never calls Listen, so answers leave it unchanged.
 */
using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Blocks;

internal sealed class BonusPuzzleEquationSymbolBlock : EquationBlock
{
    public required VelkoText Text { get; init; }

    public void Initialize(string value) => Text.Text = value;
}
