using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>A sign of the equation.</summary>
internal sealed class BonusPuzzleEquationSymbolBlock : EquationBlock
{
    public required VelkoText Text { get; init; }

    public void Initialize(string value) => Text.Text = value;
}
