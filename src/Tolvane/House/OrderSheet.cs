using Engine.Motion;
using Engine.Scene;
using Tolvane.Economy.Purchasing;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>Shows what the practice shop is about to sell, and asks whether the player wants it.</summary>
public sealed class OrderSheet : ZumScreen
{
    private const float SecondsDown = 0.2f;

    private bool _isAccepted;

    /// <summary>Rises from the lower edge, and goes down there.</summary>
    public Node Sheet { get; set; } = null!;

    /// <summary>Writes the product on the sheet.</summary>
    public Action<StoreProduct> Fill { get; set; } = null!;

    public static async Task<ShopAnswer> Ask(StoreProduct product)
    {
        if (await ScreenManager.OpenPopupAsync<OrderSheet>(new OrderSheetData(product)) is not { } opened)
            return ShopAnswer.Cancel;

        await opened.Screen.AwaitableZumScreenClose();
        return opened.Screen._isAccepted ? ShopAnswer.Buy : ShopAnswer.Cancel;
    }

    public override void Initialize(ZumScreenData? data)
    {
        if (data is OrderSheetData order)
            Fill(order.Product);
    }

    public void Accept()
    {
        _isAccepted = !IsClosing;
        Close();
    }

    protected internal override bool GoBack()
    {
        Close();
        return true;
    }

    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, ScreenAnimationType.FadePopup);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        Tween.AnchoredY(Sheet.Rect, -Sheet.Rect.Height / 2, SecondsDown);
        base.OutroAnimation(callback, ScreenAnimationType.FadePopup);
    }
}

public sealed class OrderSheetData(StoreProduct product) : ZumScreenData
{
    public StoreProduct Product { get; } = product;
}
