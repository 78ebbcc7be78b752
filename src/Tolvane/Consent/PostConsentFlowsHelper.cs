using Tolvane.Core;

namespace Tolvane.Consent;

/// <summary>Starts what needs consent. Nothing does for now.</summary>
internal sealed class PostConsentFlowsHelper : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(ConsentFlowsHelper)];
}
