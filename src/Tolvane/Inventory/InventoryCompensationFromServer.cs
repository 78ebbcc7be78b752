using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Items;
using Tolvane.Network;
using Tolvane.Players;

namespace Tolvane.Inventory;

/// <summary>
/// Looks for a gift that the makers of the game have left for this player, and grants it once. A gift that names
/// something unknown is left where it is.
/// </summary>
internal sealed class InventoryCompensationFromServer(
    UserDataHandler userDataHandler, InventoryManager inventoryManager, InventoryFileHandler inventory)
{
    private const string Collection = "reimburse_prod";

    /// <summary>A larger number in the server's document is taken for a typing error.</summary>
    private const int LargestGift = 10_000_000;

    private readonly Uri _document = ServiceSettings.Current.DocumentUrl(Collection, userDataHandler.GamePlayerId);

    public async Task TryCompensation()
    {
        var request = new WebRequest(_document, "GET");
        await request.SendAsync();
        if (!WebRequestUtils.IsSuccess(request))
            return;

        var gift = request.Text;
        if (inventory.DataModifier.GrantedGift != gift && !TryGrant(gift))
            return;

        await Remove(gift);
    }

    private bool TryGrant(string gift)
    {
        if (Read(JObject.Parse(gift)) is not { } sums)
            return false;

        // Noted in the same save as the counts: whatever happens to the removal, nobody is given it twice.
        inventory.Change(data => data.GrantedGift = gift);
        foreach (var (item, amount) in sums)
            inventoryManager.AddToInventory(item, amount, "compensation");
        return true;
    }

    /// <summary>Null, and a report, where one entry makes no sense.</summary>
    private static OrderedDictionary<InventoryItemEnum, int>? Read(JObject document)
    {
        var sums = new OrderedDictionary<InventoryItemEnum, int>();
        foreach (var (name, value) in document)
        {
            if (InventoryItemEnum.GetEnumValueNullable(name) is not { } item)
            {
                Dudodu.LogError($"Incorrect item name for compensation: {name}");
                return null;
            }

            if (!int.TryParse(value?.ToString(), out var amount) || amount is 0 or > LargestGift or < -LargestGift)
            {
                Dudodu.LogError($"Incorrect compensation: {name}: {value}");
                return null;
            }

            sums[item] = sums.GetValueOrDefault(item) + amount;
        }

        return sums;
    }

    private async Task Remove(string gift)
    {
        var request = new WebRequest(_document, "DELETE");
        await request.SendAsync();
        if (WebRequestUtils.IsSuccess(request))
            inventory.Change(data => data.GrantedGift = null);
        else
            Dudodu.Log($"collection: {Collection} val: {userDataHandler.UserId} keeps {gift}");
    }
}
