namespace LevelWorkshop.Solving;

/// <summary>Mean effort of each tenth of a series, so that a dent shows.</summary>
internal static class EffortCurve
{
    private const int Stretches = 10;

    public static List<double> Of(IReadOnlyCollection<double> efforts) =>
        efforts.Chunk((efforts.Count + Stretches - 1) / Stretches).Select(part => part.Average()).ToList();
}
