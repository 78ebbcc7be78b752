using Engine.Drawing;
using Engine.Scene;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.CrossPromotion;

/// <summary>One card of the carousel. It grows towards the middle, where its words come out and it can be pressed.</summary>
internal sealed class CarouselImageContainer : Component
{
    private const float Shrinks = 0.1f;

    private CarouselItem? _item;

    public required Image Image { get; init; }

    public required Image Icon { get; init; }

    public required VelkoText GameName { get; init; }

    public required VelkoText Line { get; init; }

    /// <summary>Fades a card that comes or goes beside its neighbours.</summary>
    public required CanvasGroup Card { get; init; }

    /// <summary>Name, line and the button to the game.</summary>
    public required CanvasGroup Words { get; init; }

    /// <summary>The whole card.</summary>
    public required VelkoButton Button { get; init; }

    public event Action<string>? Clicked;

    public void Show(CarouselItem item)
    {
        if (_item == item)
            return;

        _item = item;
        Image.Sprite = item.Picture;
        Image.Node.Rect.SizeDelta = new(Image.Node.Rect.Width, Image.Node.Rect.Width * item.Picture.Size.Y / item.Picture.Size.X);
        Icon.Sprite = item.Icon;
        GameName.SetText(item.Game.Name);
        Line.SetText(item.Game.Line);
    }

    /// <param name="pages">Its way from the middle, in cards.</param>
    public void Place(float pages)
    {
        var away = Math.Min(1, Math.Abs(pages));
        Node.Rect.AnchoredPosition = Node.Rect.AnchoredPosition with { X = pages * CarouselManager.PageWidth };
        Node.Rect.Scale = 1 - Shrinks * away;
        Card.Alpha = 3 - 2 * Math.Abs(pages);
        Card.Enabled = Card.Alpha < 1;
        Words.Alpha = 1 - away;
        Words.Enabled = away > 0;
        Words.Interactable = Button.Interactable = away < 0.5f;
    }

    public void OnGameClicked() => Clicked?.Invoke(_item!.GameId);
}
