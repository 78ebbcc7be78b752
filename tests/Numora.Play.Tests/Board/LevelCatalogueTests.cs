/*
 * Checks which entry LevelCatalogue gives for an index, within the catalogue and past its end.
 */
using Newtonsoft.Json;
using Numora.Board;

namespace Numora.Tests.Board;

public sealed class LevelCatalogueTests
{
    /// <summary>
    /// Past the end, entries 603 to 999 repeat, 397 of them: 1396 gives 999 and 1397 gives 603
    /// again. With a loop start beyond five levels, 7 gives 2.
    /// </summary>
    [Theory]
    [InlineData(1000, 603, 999, 999)]
    [InlineData(1000, 603, 1000, 603)]
    [InlineData(1000, 603, 1396, 999)]
    [InlineData(1000, 603, 1397, 603)]
    [InlineData(5, 603, 7, 2)]
    public void The_journey_goes_on_beyond_its_end(int size, int loopStart, int index, int entry)
    {
        var levels = string.Join(',', Enumerable.Repeat("{}", size));
        var catalogue = JsonConvert.DeserializeObject<LevelCatalogue>($$"""{"levels":[{{levels}}]}""")!;

        Assert.Equal(entry, catalogue.EntryFor(index, loopStart));
    }
}
