using Engine.Scene;
using Tolvane.Store;

namespace Numora.Store;

internal enum StoreSection
{
    SpecialOffer = 0,
    NoAds = 1,
    Free = 2,
    DailyDeal = 3,
    Coins = 4,
    PowerUps = 5,
}

/// <summary>A heading that says which rows follow it.</summary>
internal sealed class SectionConfig(StoreSection section, ITemplate heading) : StoreHeaderConfig(heading)
{
    public StoreSection Section => section;
}
