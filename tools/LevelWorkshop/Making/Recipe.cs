using LevelWorkshop.Solving;

namespace LevelWorkshop.Making;

/// <summary>What a level is made of, and what it may ask of the player.</summary>
internal sealed record Recipe
{
    /// <summary>Rows and columns of cells.</summary>
    public required (int Rows, int Columns)[] Sizes { get; init; }

    public required Span Equations { get; init; }

    public required Span Tiles { get; init; }

    public required int Largest { get; init; }

    /// <summary>Of products and quotients; the other factor is 10 at most.</summary>
    public int LargestFactor { get; init; } = 12;

    /// <summary>Allowed operators; one that stands twice is drawn twice as often.</summary>
    public required string Operators { get; init; }

    /// <summary>An operator that occurs for certain, where it is new.</summary>
    public string? Featured { get; init; }

    /// <summary>Share of the tiles that follow one after the other from given numbers.</summary>
    public required (double Least, double Most) Deducible { get; init; }

    /// <summary>The hardest thought that the level may ask for.</summary>
    public Thought Hardest { get; init; } = Thought.Weave;

    /// <summary>Most gaps in one equation.</summary>
    public int Gaps { get; init; } = 3;

    /// <summary>Fewest tiles that can be calculated at once: where to begin should be plain.</summary>
    public int FirstMoves { get; init; } = 1;

    /// <summary>Results are never tiles.</summary>
    public bool ResultsGiven { get; init; }
}
