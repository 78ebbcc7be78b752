/*
 * Feeds AttributionWrapper the JSON messages a device would send and checks that each ends as one
 * tracking row or one reported exception. It also checks that repeated starts are counted once.
 * AssetRun supplies the game and records the rows.
 */
using Tolvane.Contracts;
using Tolvane.Players;
using Tolvane.Services;
using Tolvane.Services.Local;

namespace Tolvane.Tests.Services;

public sealed class AttributionTests : IDisposable
{
    /// <summary>
    /// The fields shared by the install messages, without braces. In the $$ strings below, two
    /// braces mark the insertion and the third is the opening brace of the JSON.
    /// </summary>
    private const string Install =
        """ "installSource":"s","installMedium":"m","installerType":"t","installContent":"c","installCampaign":"k","installTimestamp":7 """;

    private readonly AssetRun _run = new();
    private readonly AttributionWrapper _attribution = new(new LocalAttribution());

    /// <summary>
    /// A clickTimestamp of null is allowed and leaves its place empty ("_7"), while a message
    /// without that key fails, as does one lacking other install fields.
    /// </summary>
    [Theory]
    [InlineData("SendInstallTracking", $$"""{{{Install}},"clickTimestamp":5}""", "install s m t c k 5_7")]
    [InlineData("SendInstallTracking", $$"""{{{Install}},"clickTimestamp":null}""", "install s m t c k _7")]
    [InlineData("SendInstallTracking", $$"""{{{Install}}}""", null)]
    [InlineData("SendInstallTracking", """{"installSource":"s","clickTimestamp":1}""", null)]
    [InlineData("SendSocialAMMTracking", """{"installSource":"a","installCampaign":"b","socialData":"c","socialNonce":"d","timeVal":1,"socialAppKey":"e"}""", "social_amm a b c d 1 e")]
    [InlineData("SendSocialAMMTracking", """{"installSource":null}""", null)]
    public void The_devices_report_becomes_a_row_or_a_failure(string action, string message, string? row)
    {
        _attribution.OnReceiveCallback(action, message);
        Assert.Equal(row == null ? [] : [row], _run.Tracks.Rows);
        Assert.Equal(row == null ? 1 : 0, _run.Game.Reports.Exceptions().Length);
    }

    [Fact]
    public void It_starts_once_for_the_process()
    {
        var user = _run.Start(new UserDataHandler());
        var game = new GameCallbacksHandler(new SilentGame()) { IsInitComplete = true };
        // The same wrapper twice and then a new one: the single row shows that the guard belongs
        // to the process and not to the object.
        foreach (var attribution in new[] { _attribution, _attribution, new AttributionWrapper(new LocalAttribution()) })
        {
            attribution.With(user, game).InitializeMMPSDK();
        }

        Assert.Single(_run.Tracks.Rows, row => row.StartsWith("dau_immediate", StringComparison.Ordinal));
    }

    public void Dispose() => _run.Dispose();
}
