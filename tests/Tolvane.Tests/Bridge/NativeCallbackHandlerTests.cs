/*
 * Sends JSON messages to NativeCallbackHandler and checks that each reaches the manager named in
 * its controller field. A Listener bound as MMPManager keeps what it was told, and the game's
 * reports show what the handler complained about.
 */
using Tolvane.Bridge;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Tests.Bridge;

public sealed class NativeCallbackHandlerTests : IDisposable
{
    private readonly GameRun _game = new();
    private readonly Listener _listener = new();

    /// <summary>
    /// The cases are a bound manager, a known one that is not bound, an unknown name, and a message
    /// without a controller, which is passed over silently. Data given as an object arrives as
    /// compact JSON text, here {"a":1}.
    /// </summary>
    [Theory]
    [InlineData("{\"controller\":\"MMPManager\",\"action\":\"Install\",\"data\":{\"a\":1}}", "Install {\"a\":1}", null)]
    [InlineData("{\"controller\":\"PrivacyHelper\",\"action\":\"x\",\"data\":\"y\"}", null, "Major Bug: PrivacyHelper is null for controller->PrivacyHelper action->x data->y")]
    [InlineData("{\"controller\":\"Nobody\",\"action\":\"x\",\"data\":\"y\"}", null, "[NativeCallbackHandler] Unknown controller: Nobody")]
    [InlineData("{\"b\":2}", null, null)]
    public void A_message_reaches_the_manager_it_names(string message, string? heard, string? report)
    {
        DependencyProvider.BindInstance<MMPManager>(_listener);
        NativeCallbackHandler.OnReceiveCallback(message);
        Assert.Equal(heard, _listener.Heard);
        // Compares the whole list, so a null report means that nothing at all was reported.
        Assert.Equal(report == null ? [] : [report], _game.Reports.Exceptions());
    }

    public void Dispose() => _game.Dispose();

    private sealed class Listener : MMPManager
    {
        public string? Heard { get; private set; }

        /// <summary>
        /// Joins both arguments so that one comparison covers them; the other overrides do nothing.
        /// </summary>
        public override void OnReceiveCallback(string action, string jsonData) =>
            Heard = $"{action} {jsonData}";

        public override void SendAdRevenueEvent(string mediation, string network, double revenue, string country, string adType)
        {
        }

        public override void SendPurchaseEvent(string packId, decimal price, string currency)
        {
        }

        public override void SendPurchaseEvent(PurchasedProduct product)
        {
        }

        public override void SendGenericEvent(string name, Dictionary<string, object>? parameters = null)
        {
        }

        public override void SendGenericEvent(string name, long count, Dictionary<string, object>? parameters = null)
        {
        }

        public override void SetConsentFlags()
        {
        }

        public override void InitializeMMPSDK()
        {
        }
    }
}
