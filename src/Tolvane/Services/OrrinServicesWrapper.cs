using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Tolvane.Services;

/// <summary>Signs in to the online services. They are local, so they are always ready.</summary>
public sealed class OrrinServicesWrapper : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(TimeManager), typeof(ScreenManager)];
}
