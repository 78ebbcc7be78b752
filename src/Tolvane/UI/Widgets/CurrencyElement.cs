using System.Globalization;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Tolvane.UI.Widgets;

/// <summary>
/// The counter of one currency in a top bar. While rewards fly it is stepped by hand; it does not follow the inventory
/// by itself.
/// </summary>
public class CurrencyElement : Component
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private int _shownCount;

    public required VelkoText CountText { get; init; }

    public Image? Image { get; init; }

    /// <summary>Holds the step that counts.</summary>
    public FeedbackPlayer? FeedbackPlayer { get; init; }

    public required VelkoButton VelkoButton { get; init; }

    /// <summary>Text of the item kind.</summary>
    public required string Currency { get; init; }

    public int GetCount() =>
        InventoryItemEnum.GetEnumValueNullable(Currency) is { } item
            ? DependencyProvider.Get<InventoryManager>().GetCountForItem(item)
            : 0;

    /// <summary>Shows what the player has.</summary>
    public void UpdateCount() => Show(GetCount());

    /// <summary>Moves the shown number only, as a reward arrives.</summary>
    public void UpdateCount(int step) => Show(_shownCount + step);

    public void ToggleClickSound(bool on) => VelkoButton.PlayTapAudio = on;

    protected override void OnEnabled()
    {
        UpdateCount();
        _signalBus.Register<ForceReferenceCurrencyElementSignal>(Refresh);
        _signalBus.Register<AnimationCurrencyElementTickerSignal>(Count);
    }

    protected override void OnDisabled()
    {
        _signalBus.Unregister<ForceReferenceCurrencyElementSignal>(Refresh);
        _signalBus.Unregister<AnimationCurrencyElementTickerSignal>(Count);
    }

    private void Refresh(ForceReferenceCurrencyElementSignal signal) => UpdateCount();

    private void Count(AnimationCurrencyElementTickerSignal signal)
    {
        var count = GetCount();
        if (count == _shownCount)
            return;
        if (FeedbackPlayer?.Step<CountStep>() is not { } step)
        {
            Show(count);
            return;
        }

        (step.From, step.To) = (_shownCount, count);
        _shownCount = count;
        FeedbackPlayer.Play();
    }

    private void Show(int count)
    {
        FeedbackPlayer?.Stop();
        _shownCount = count;
        CountText.Text = count.ToString(CultureInfo.InvariantCulture);
    }
}
