using Tolvane.Core;

namespace Tolvane.Services;

/// <summary>The social network's service. A desktop has none.</summary>
public sealed class SocialWrapper : ComponentBaseManager, IFeatureToCome
{
    public override Task Initialize() => Task.CompletedTask;

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
    }

    public override void Dispose()
    {
    }
}
