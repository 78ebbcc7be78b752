/*
 * Checks the timing of the popup that shows granted items, and the running number of a currency
 * counter. The popup test feeds each item view its own feedback length through the template, then
 * looks shortly before and shortly after the expected closing. The counter test works on a bare
 * node and starts the count through the SignalBus.
 */
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tests.Screens;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Tolvane.Tests.Grants;

public sealed class GrantPopupTests : IDisposable
{
    private readonly ScreenRun _run = new();

    /// <summary>Feedbacks of the items in seconds; the popup stands 0.3 s after its opening.</summary>
    [Theory]
    [InlineData(new[] { 0.5f, 1.2f, 0.7f }, new int[0], 2.2)]
    [InlineData(new[] { 0.8f }, new[] { 0 }, 2)]
    [InlineData(new float[0], new int[0], 1)]
    public void Closes_by_itself_when_everything_was_shown(float[] feedbacks, int[] first, double seconds)
    {
        var next = 0;
        _run.Lay(ScreenTemplate.Of<GenericGrantPopup>((popup, _, content) =>
        {
            popup.LowPriorityItemAnimationContainer = popup.HighPriorityItemAnimationContainer = content;
            // Each view built takes the next length, so next ends as the number of views; one view
            // too many would run past the array.
            popup.GenericAnimationTemplate = new Template<GenericItemAnim>(() => BuildItem(feedbacks[next++]));
        }));
        _run.Open<Home>();
        var items = feedbacks.Select((_, i) => new InventoryGrantItem(i + 1, "Coins"));

        ScreenManager.OpenPopup<GenericGrantPopup>(new GenericGrantPopupData(items, first));
        // The popup must be open at 2.1 seconds and closed at 2.35 in the first row. The three
        // feedbacks add up to 2.4, so they have to overlap.
        _run.Game.Advance(seconds - 0.1);
        Assert.True(ScreenManager.IsPopupOpen(typeof(GenericGrantPopup)));
        _run.Game.Advance(0.25);
        Assert.False(ScreenManager.IsPopupOpen(typeof(GenericGrantPopup)));
        Assert.Equal(feedbacks.Length, next);
    }

    [Fact]
    public void A_counter_steps_and_counts_by_its_number_not_by_its_text()
    {
        var node = new Node("Coins", _run.Game.Host.Stage.AddScene("Bar").Node);
        var text = node.Add<VelkoText>();
        var counter = node.Add(new CurrencyElement
        {
            CountText = text,
            VelkoButton = node.Add<VelkoButton>(),
            Currency = "Coins",
            FeedbackPlayer = node.Add<FeedbackPlayer>().With(new CountStep { Duration = 0.8f }),
        });
        counter.UpdateCount(120);
        // Spoils the text on purpose: 120 + 30 = 150 can only come from a number kept apart from
        // it.
        text.Text = "no number";
        counter.UpdateCount(30);
        Assert.Equal("150", text.Text);

        DependencyProvider.TryGetInstance<SignalBus>()!.Fire(new AnimationCurrencyElementTickerSignal());
        // Just over half of the 0.8 seconds: counting evenly from 150 to 0 gives about 71.
        _run.Game.Advance(0.42);
        Assert.InRange(int.Parse(text.Text), 65, 85);
        _run.Game.Advance(0.5);
        Assert.Equal("0", text.Text);
    }

    public void Dispose() => _run.Dispose();

    private static GenericItemAnim BuildItem(float feedback)
    {
        var node = new Node("Item");
        return node.Add(new GenericItemAnim
        {
            Player = node.Add<FeedbackPlayer>().With(new ScaleStep { Duration = feedback }),
            CanvasGroup = node.Add<CanvasGroup>(),
            QtyTxt = node.Add<VelkoText>(),
            Icon = node.Add<Image>(),
        });
    }
}
