/*
 * Adds this game's feature name to the collection library's set; the private constructor keeps
 * further values in here.
 */
using Tolvane.Collections;

namespace Numora.Chapters;

internal sealed class NumoraCollectionFeatures : CollectionFeatureNameEnum
{
    public static readonly NumoraCollectionFeatures DailyRewardsCollected = new(0, "DailyRewardsCollected");

    private NumoraCollectionFeatures(int key, string value)
        : base(key, value)
    {
    }
}
