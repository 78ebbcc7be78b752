using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Services;

/// <summary>Brings up analytics and crash reports.</summary>
public sealed class AppServicesWrapper : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(UserDataHandler), typeof(TimeManager)];
}
