/*
 * Evaluates short sums given as text: products and quotients first, remainders dropped, and 0 for
 * unfinished sums or division by zero.
 */
using Gallery.Prototype;

namespace Numora.Tests.Board;

public sealed class PrototypeSumsTests
{
    [Theory]
    [InlineData("3+4*2", 11)]
    [InlineData("20-6/2-1", 16)]
    [InlineData("8/3", 2)]
    [InlineData("7-", 0)]
    [InlineData("5/0", 0)]
    [InlineData("12", 12)]
    public void Products_come_before_sums(string text, int value) => Assert.Equal(value, PrototypeSums.EvaluateEquation(text));
}
