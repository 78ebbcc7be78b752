using Tolvane.Economy.Purchasing;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>Shows what the practice shop is about to sell, and asks whether the player wants it.</summary>
public sealed class OrderSheet : SheetPopup
{
    private readonly TaskCompletionSource<ShopAnswer> _answer = new();

    /// <summary>Writes the product on the sheet.</summary>
    public Action<StoreProduct> Fill { get; set; } = null!;

    public static async Task<ShopAnswer> Ask(StoreProduct product)
    {
        var opened = await ScreenManager.OpenPopupAsync<OrderSheet>(new OrderSheetData(product));
        return opened == null ? ShopAnswer.Cancel : await opened.Screen._answer.Task;
    }

    public override void Initialize(ZumScreenData? data)
    {
        if (data is OrderSheetData order)
            Fill(order.Product);
    }

    /// <summary>It counts from the press on, not only when the sheet has gone.</summary>
    public void Accept()
    {
        _answer.TrySetResult(ShopAnswer.Buy);
        Close();
    }

    public override void DoBeforeClose()
    {
        _answer.TrySetResult(ShopAnswer.Cancel);
        base.DoBeforeClose();
    }

    protected internal override bool GoBack()
    {
        Close();
        return true;
    }
}

public sealed class OrderSheetData(StoreProduct product) : ZumScreenData
{
    public StoreProduct Product { get; } = product;
}
