using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Players;

namespace Tolvane.Profiles;

/// <summary>The player's name and picture. Not kept for now.</summary>
public sealed class PlayerProfileManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(CommonDataHandler), typeof(AssetProvider), typeof(DeviceDetails), typeof(DownloadManager),
    ];
}
