using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Players;

namespace Tolvane.Services;

/// <summary>Tells where an installation came from. Nobody is told for now.</summary>
public sealed class AttributionWrapper : MMPManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(PrivacyHelper), typeof(GameCallbacksHandler),
    ];

    public override void OnReceiveCallback(string action, string jsonData)
    {
    }
}
