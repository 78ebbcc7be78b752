using Tolvane.Core;

namespace Tolvane.Profiles;

/// <summary>Follows the language of the player's profile.</summary>
public sealed class LocalizationWrapper : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(PlayerProfileManager)];
}
