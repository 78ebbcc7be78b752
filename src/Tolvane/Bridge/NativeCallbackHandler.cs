using System.Globalization;
using Engine.Hosting;
using Engine.Scene;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.CrossPromotion;

namespace Tolvane.Bridge;

/// <summary>
/// The one entry through which the device talks to the game: a message names a manager, an action and its data. A
/// message for a manager that has not started is lost.
/// </summary>
public sealed class NativeCallbackHandler : Component
{
    private const string ObjectName = "NativeCallbackHandler";

    public static NativeCallbackHandler? Instance { get; private set; }

    /// <summary>Makes the handler unless there is one; it stays over restarts of the game.</summary>
    public static void TryCreateInstance()
    {
        if (!Instance.Alive())
            Instance = GameHost.Require().Stage.AddScene(ObjectName, persistent: true).Node.Add<NativeCallbackHandler>();
    }

    /// <param name="data">{"controller", "action", "data"}; the data may be any JSON value.</param>
    public static void OnReceiveCallback(string data)
    {
        var message = JObject.Parse(data);
        if (message["controller"] == null || HandOver(Read(message, "controller"), Read(message, "action"), Read(message, "data")))
            Dudodu.Log($"getting shared data{data}");
    }

    private static string Read(JObject message, string member) => message[member] switch
    {
        null => throw new ArgumentException($"The message has no \"{member}\""),
        JValue text => text.ToString(CultureInfo.InvariantCulture),
        var structure => structure.ToString(Formatting.None),
    };

    private static bool HandOver(string controller, string action, string data)
    {
        switch (controller)
        {
            case nameof(CrossPromotionManager):
                return Tell<CrossPromotionManager>(manager => manager.OnReceiveCallback(action, data), controller, action, data);
            case nameof(MMPManager):
                return Tell<MMPManager>(manager => manager.OnReceiveCallback(action, data), controller, action, data);
            case nameof(PrivacyHelper):
                return Tell<PrivacyHelper>(manager => manager.OnReceiveCallback(action, data), controller, action, data);
            default:
                Dudodu.LogException($"[NativeCallbackHandler] Unknown controller: {controller}");
                return true;
        }
    }

    private static bool Tell<T>(Action<T> tell, string controller, string action, string data)
        where T : class
    {
        if (DependencyProvider.TryGetInstance<T>() is { } manager)
        {
            tell(manager);
            return true;
        }

        Dudodu.LogException($"Major Bug: {typeof(T).Name} is null for controller->{controller} action->{action} data->{data}");
        return false;
    }
}
