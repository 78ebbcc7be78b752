using Numora.Board;

namespace LevelWorkshop.Making;

/// <summary>What a level must not repeat of those around it.</summary>
internal sealed class Neighbour(PuzzleLevelData level)
{
    /// <summary>Levels between two that share a layout.</summary>
    public const int ShapeDistance = 15;

    /// <summary>Levels between two that share a third of their equations.</summary>
    public const int EquationDistance = 30;

    /// <summary>Levels between two that look almost the same.</summary>
    public const int AlikeDistance = 4;

    /// <summary>So small are the boards of the first steps that their shapes come back earlier.</summary>
    public const int FirstSteps = 30;

    private const double MostLikeness = 0.65;

    private readonly HashSet<string> _equations = [.. Fingerprint.Equations(level)];
    private readonly Lazy<string> _shape = new(() => Fingerprint.Shape(level));

    public PuzzleLevelData Level => level;

    public bool HasShapeOf(Neighbour other) => _shape.Value == other._shape.Value;

    /// <summary>Counted on the smaller board.</summary>
    public bool CalculatesLike(Neighbour other) =>
        3 * _equations.Count(other._equations.Contains) >= Math.Min(_equations.Count, other._equations.Count);

    /// <summary>The same shape, nearly the same cells, or the same tiles to play with.</summary>
    public bool LooksLike(Neighbour other) =>
        HasShapeOf(other) || Fingerprint.Likeness(level, other.Level) > MostLikeness || Tiles(level).SequenceEqual(Tiles(other.Level));

    private static IEnumerable<string?> Tiles(PuzzleLevelData level) =>
        level.rackElements!.Select(i => level.GridData[i].Value).Order(StringComparer.Ordinal);
}
