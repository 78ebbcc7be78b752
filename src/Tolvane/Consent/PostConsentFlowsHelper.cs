using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Consent;

/// <summary>Starts what needs consent: reading the device's advertising identifier.</summary>
internal sealed class PostConsentFlowsHelper : BaseManager
{
    public override List<Type> Dependencies { get; } = [typeof(ConsentFlowsHelper)];

    public override Task Initialize() => CommonUtil.CacheDeviceIdAsync();
}
