/*
 * Checks the shipped levels in bulk: the checker may find no faults, and each level of both
 * catalogues must pass as solvable when taken as a saved level.
 */
using LevelWorkshop.Checking;
using LevelWorkshop.Commands;
using Numora.Board;
using Numora.Constants;

namespace Numora.Tests.Board;

public sealed class ShippedLevelsTests
{
    [Fact]
    public void Every_level_can_be_solved_in_exactly_one_way() => Assert.Empty(ShippedLevels.FindFaults());

    [Theory]
    [InlineData(GameConstants.RELAX_CATALOGUE)]
    [InlineData(GameConstants.EXPERT_CATALOGUE)]
    public void A_saved_copy_of_any_level_is_played_on(string series) =>
        Assert.All(CatalogueFiles.Read(series), level => Assert.True(SavedLevel.CanBeSolved(level)));
}
