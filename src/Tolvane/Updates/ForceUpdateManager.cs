using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;

namespace Tolvane.Updates;

/// <summary>Knows whether exactly this build is one that shall be replaced.</summary>
internal sealed class ForceUpdateManager : BaseManager
{
    private Dictionary<ForceUpdateType, List<int>> _builds = [];

    public override List<Type> Dependencies { get; } = [typeof(RemoteConfigManager)];

    public override Task Initialize()
    {
        _builds = Needed<RemoteConfigManager>().GetRemoteConfigData<ForceUpdateRuntime>().AndroidRuntime;
        return Task.CompletedTask;
    }

    /// <summary>Of several kinds that list the build, the first one in the configuration.</summary>
    public ForceUpdateType CanShowForceUpdate()
    {
        var build = CommonUtil.GetBuildVersionCode();
        return _builds.FirstOrDefault(kind => kind.Value.Contains(build)).Key;
    }
}
