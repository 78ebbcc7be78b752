using LevelWorkshop.Checking;

namespace Numora.Tests.Board;

public sealed class ShippedLevelsTests
{
    [Fact]
    public void EveryLevelCanBeSolvedInExactlyOneWay() => Assert.Empty(ShippedLevels.FindFaults());
}
