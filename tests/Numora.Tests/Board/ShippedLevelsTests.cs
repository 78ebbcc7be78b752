/*
 * Passes when ShippedLevels.FindFaults returns nothing; a failure shows what it returned.
 */
using LevelWorkshop.Checking;

namespace Numora.Tests.Board;

public sealed class ShippedLevelsTests
{
    [Fact]
    public void Every_level_can_be_solved_in_exactly_one_way() => Assert.Empty(ShippedLevels.FindFaults());
}
