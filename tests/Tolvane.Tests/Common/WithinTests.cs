/*
 * Reads one number into an int, a float and an enum through the Within converter and checks that
 * each stays inside the limits of its attribute.
 */
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Tests.Common;

public sealed class WithinTests
{
    [Theory]
    [InlineData("3", 3, 3)]
    [InlineData("2147483647", 10, 10)]
    [InlineData("99999999999999999999", 10, 10)]
    [InlineData("-1", 1, 1)]
    [InlineData("2.5", 2, 2.5)]
    [InlineData("null", 5, 5)]
    public void A_number_is_held_within_its_limits(string number, int whole, float part)
    {
        // A number too large even for a long still ends at the upper limit, and null leaves the
        // initial 5.
        var read = JsonConvert.DeserializeObject<Limited>($$"""{"whole":{{number}},"part":{{number}},"day":{{number}}}""", CommonUtil.NullIgnoreJsonSerializerSettings)!;
        // The day ends at 6, so a whole of 10 is expected there as 6.
        Assert.Equal((whole, part, (DayOfWeek)Math.Min(whole, 6)), (read.Whole, read.Part, read.Day));
    }

    private sealed class Limited
    {
        [JsonProperty("whole"), JsonConverter(typeof(Within), 1, 10)] public int Whole { get; set; } = 5;

        [JsonProperty("part"), JsonConverter(typeof(Within), 1, 10)] public float Part { get; set; } = 5;

        [JsonProperty("day"), JsonConverter(typeof(Within), 1, 6)] public DayOfWeek Day { get; set; } = DayOfWeek.Friday;
    }
}
