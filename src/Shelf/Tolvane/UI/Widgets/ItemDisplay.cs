/*
 * Fills a display from one grant: the quantity is written at once, while the picture follows from
 * a load that the caller doesn't wait for.
 */
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Tolvane.UI.Widgets;

/// <summary>One granted item: its picture and "+n".</summary>
public sealed class ItemDisplay : Component
{
    public required VelkoText ItemName { get; init; }

    public required Image ItemImage { get; init; }

    public void Initialize(GenericGrantItem grant)
    {
        ItemName.Text = $"+{grant.Quantity}";
        SetImageFromItem(grant.Item);
    }

    /// <summary>The picture comes when it is loaded.</summary>
    public void SetImageFromItem(string item) => LoadImage(item).FireAndForgetSafeAsync(Dudodu.Instance);

    private async Task LoadImage(string item)
    {
        var sprite = await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<Sprite>($"inventory_{item}");
        // The display may be gone by the time the load ends, hence the check after the await;
        // without a sprite the former picture stays.
        if (sprite != null && this.Alive())
            ItemImage.Sprite = sprite;
    }
}
