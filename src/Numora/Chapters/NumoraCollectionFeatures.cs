/*
 * Defines what this game can collect; the private constructor means that new entries can only be
 * added in this class.
 */
using Tolvane.Collections;

namespace Numora.Chapters;

/// <summary>What can be collected in this game.</summary>
internal sealed class NumoraCollectionFeatures : CollectionFeatureNameEnum
{
    public static readonly NumoraCollectionFeatures DailyRewardsCollected = new(0, "DailyRewardsCollected");

    private NumoraCollectionFeatures(int key, string value)
        : base(key, value)
    {
    }
}
