using System.Numerics;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Items;

namespace Tolvane.Grants;

/// <summary>How one granted item is shown on its way to its counter.</summary>
public abstract class ItemAnim : Component
{
    /// <summary>Seconds.</summary>
    public virtual float AnimDuration => 0;

    /// <summary>Places are on the stage.</summary>
    public abstract void Animate(Vector3 from, Vector3 to, Action? onComplete);

    public virtual FeedbackPlayer? GetFeedbackPlayerIfAny() => null;

    public virtual Task Initialize(InventoryGrantItem grantItem) => Delay.Frame();

    /// <summary>The picture of an item kind, by its text.</summary>
    protected internal static async Task<Sprite?> LoadIcon(string item) =>
        await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<Sprite>($"inventory_{item}");
}
