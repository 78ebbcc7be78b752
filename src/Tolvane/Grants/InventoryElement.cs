using System.Globalization;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Tolvane.Grants;

/// <summary>Shows how many of one item the player has, and is where granted ones fly to.</summary>
public abstract class InventoryElement : Component
{
    public required VelkoText CountText { get; init; }

    /// <summary>Whether changes are shown by motion.</summary>
    public bool PlayAnim { get; set; } = true;

    public abstract InventoryItemEnum InventoryKey { get; }

    /// <summary>What the text shows now; nobody reads it back from the text.</summary>
    protected int ShownCount { get; set; }

    protected InventoryManager InventoryManager { get; } = DependencyProvider.Get<InventoryManager>();

    public virtual void Initialize() => SetUi();

    public virtual void SetUi() => Show(GetCount());

    public virtual void UpdateWithAnim() => SetUi();

    public virtual void UpdateWithoutAnim() => SetUi();

    public int GetCount() => InventoryManager.GetCountForItem(InventoryKey);

    protected void Show(int count)
    {
        ShownCount = count;
        CountText.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnEnabled()
    {
        SetUi();
        InventoryManager.InventoryUpdated += OnInventoryUpdated;
    }

    protected override void OnDisabled() => InventoryManager.InventoryUpdated -= OnInventoryUpdated;

    private void OnInventoryUpdated(InventoryItemEnum item, InventoryUpdateValues values)
    {
        if (item != InventoryKey)
            return;

        if (PlayAnim)
            UpdateWithAnim();
        else
            UpdateWithoutAnim();
    }
}
