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
    private List<Order> _orders;

    /// <exception cref="IOException">Another program holds it.</exception>
    public ShopLedger() => _orders = Read();

    public IReadOnlyList<Order> Unconfirmed => [.. _orders.Where(order => order.State != OrderState.Confirmed)];

    public Order? Find(string transactionId) => _orders.Find(order => order.TransactionId == transactionId);

    /// <summary>The earlier purchase of something that is bought only once.</summary>
    public Order? FindOwned(IapProduct product) =>
        product.Kind == ProductKind.NonConsumable ? _orders.Find(order => order.ProductId == product.Id) : null;

    public Order Add(string productId, OrderState state)
    {
        var order = new Order(Guid.NewGuid().ToString("N"), productId, state);
        Write([.. _orders, order]);
        return order;
    }

    /// <param name="isForgotten">Nobody will ask for it again.</param>
    public void Change(Order order, OrderState state, bool isForgotten = false)
    {
        var others = _orders.Where(other => other != order);
        Write([.. isForgotten ? others : others.Append(order with { State = state })]);
    }

    /// <summary>What is not on the disk was not sold.</summary>
    private void Write(List<Order> orders)
    {
        SafeFile.WriteAllText(_file, JsonConvert.SerializeObject(orders));
        _orders = orders;
    }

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
