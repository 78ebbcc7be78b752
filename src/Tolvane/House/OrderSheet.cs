using Engine.Motion;
using Engine.Scene;
using Tolvane.Economy.Purchasing;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>Shows what the practice shop is about to sell, and asks whether the player wants it.</summary>
public sealed class OrderSheet : FadingPopup
{
    private const float SecondsDown = 0.2f;

    private readonly TaskCompletionSource<ShopAnswer> _answer = new();

    /// <summary>Rises from the lower edge, and goes down there.</summary>
    public Node Sheet { get; set; } = null!;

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

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        Tween.AnchoredY(Sheet.Rect, -Sheet.Rect.Height / 2, SecondsDown);
        base.OutroAnimation(callback, animationType);
    }
}

public sealed class OrderSheetData(StoreProduct product) : ZumScreenData
{
    public StoreProduct Product { get; } = product;
}
