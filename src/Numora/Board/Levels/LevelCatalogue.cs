namespace Numora.Board;

/// <summary>
/// The levels of one series, in order, as content references such as "catalogue_relax#17".
/// Loading a reference gives a fresh level each time, because the screens write into the level they open.
/// </summary>
internal sealed class LevelCatalogue
{
    public List<string> Levels = [];
}
