using Tolvane.House;

namespace Tolvane.Tests.Ads;

public sealed class MessageRoundTests
{
    private static readonly HouseMessage[] Messages = [new("a", ""), new("b", "") { IsOpen = () => false }, new("c", "") { IsNews = () => true }, new("d", "")];

    /// <summary>The player's answer has an effect, and what is not open yet is never spoken of.</summary>
    [Theory]
    [InlineData(false, "acd")]
    [InlineData(true, "accd")]
    public void Messages_take_turns_unless_they_may_be_chosen(bool isPersonal, string expected)
    {
        var round = new MessageRound();
        var said = Enumerable.Range(0, expected.Length).Select(_ => round.Next(Messages, isPersonal)!.Text).Order();
        Assert.Equal(expected, string.Concat(said));
    }
}
