using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Numora.Board;

/// <summary>The levels of one series, in order.</summary>
internal sealed class LevelCatalogue
{
    [JsonProperty("levels", Required = Required.Always)]
    private readonly List<JRaw> _levels = [];

    public int Count => _levels.Count;

    /// <summary>A fresh level each time, because the screens write into the level they open.</summary>
    public PuzzleLevelData Load(int entry) =>
        JsonConvert.DeserializeObject<PuzzleLevelData>((string)_levels[entry].Value!)
        ?? throw new InvalidDataException($"Entry {entry} of a catalogue is no level.");

    /// <summary>
    /// The entry that serves a level index. Beyond the end, the levels from <paramref name="loopStart"/> on come again
    /// and again: nobody returns to the first steps.
    /// </summary>
    public int EntryFor(int levelIndex, int loopStart)
    {
        if (levelIndex < Count)
            return levelIndex;
        return Count <= loopStart ? levelIndex % Count : loopStart + ((levelIndex - Count) % (Count - loopStart));
    }
}
