using Engine.Hosting;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Economy.Purchasing;

namespace Tolvane.House;

internal enum OrderState
{
    /// <summary>The player wants to pay later.</summary>
    Open = 0,

    /// <summary>To be reported until it is confirmed.</summary>
    Paid = 1,

    Confirmed = 2,
}

/// <param name="TransactionId">Names the purchase.</param>
internal sealed record Order(string TransactionId, string ProductId, OrderState State);

/// <summary>
/// The shop's own memory of what it has sold. It lies beside the player's saves: an older save that comes back does not
/// undo what was paid.
/// </summary>
internal sealed class ShopLedger
{
    private readonly string _file = Path.Combine(DataFolders.Shop, "orders.json");
    private readonly List<Order> _orders;

    public ShopLedger() => _orders = Read();

    public IReadOnlyList<Order> Unconfirmed => [.. _orders.Where(order => order.State != OrderState.Confirmed)];

    public Order? Find(string transactionId) => _orders.Find(order => order.TransactionId == transactionId);

    /// <summary>The earlier purchase of something that is bought only once.</summary>
    public Order? FindOwned(IapProduct product) =>
        product.Kind == ProductKind.NonConsumable ? _orders.Find(order => order.ProductId == product.Id) : null;

    public Order Add(string productId, OrderState state)
    {
        var order = new Order(Guid.NewGuid().ToString("N"), productId, state);
        _orders.Add(order);
        Write();
        return order;
    }

    /// <param name="isForgotten">Nobody will ask for it again.</param>
    public void Change(Order order, OrderState state, bool isForgotten = false)
    {
        _orders.Remove(order);
        if (!isForgotten)
            _orders.Add(order with { State = state });
        Write();
    }

    private void Write() => SafeFile.WriteAllText(_file, JsonConvert.SerializeObject(_orders));

    private List<Order> Read()
    {
        try
        {
            return File.Exists(_file) ? JsonConvert.DeserializeObject<List<Order>>(File.ReadAllText(_file)) ?? [] : [];
        }
        catch (JsonException exception)
        {
            Dudodu.LogException(exception);
            return [];
        }
    }
}
