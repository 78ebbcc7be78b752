/*
 * Checks how a row of feature buttons shares out its places. Fake buttons, whose offer and word a
 * test can change, are handed to FeatureButtons, and the test then looks at which nodes are
 * active. The row is brought up to date by a call, by time passing or by a signal on the shared
 * bus, which is bound before each test and unbound after it.
 */
using Engine.Scene;
using Numora.Screens.Features;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

public sealed class FeatureButtonsTests : GameTest
{
    private readonly SignalBus _bus = DependencyProvider.BindInstance(new SignalBus());

    [Fact]
    public void A_button_follows_its_offer_while_nobody_does_anything()
    {
        var row = new Node("Row", Scene);
        FakeButton[] all = [Make(row, "First"), Make(row, "Second"), Make(row, null), Make(row, "Last")];
        // With two places, the first and the unnamed button get them, as the second has no offer,
        // and the last goes without. An unnamed button takes a place but adds nothing to the icon
        // names.
        all[1].IsOffered = false;
        var features = row.Add(new FeatureButtons { All = all, Places = 2 });
        features.Refresh();
        Assert.Equal([true, false, true, false], all.Select(button => button.Node.ActiveSelf));
        Assert.Equal("First", features.IconNames);

        all[1].IsOffered = true;
        // Nobody calls Refresh here: a little over a second is enough for the row to look again.
        // The second button takes its place back and pushes out the unnamed one.
        Advance(1.1);
        Assert.Equal([true, true, false, false], all.Select(button => button.Node.ActiveSelf));
        Assert.Equal("First_Second", features.IconNames);

        all[0].Word = "Claim";
        // The new word must appear on this signal alone, without any time passing.
        _bus.Fire(new PopupClosedSignal(typeof(ZumScreen), typeof(ZumScreen)));
        Assert.Equal("Claim", all[0].ContentText.Text);
    }

    [Fact]
    public void Each_column_has_places_of_its_own()
    {
        var (left, right) = (new Node("Left", Scene), new Node("Right", Scene));
        // Left has A, C and E, right has B and D. Two places in each column leave out only E,
        // whereas two in all would leave out C and D too.
        FakeButton[] all = [Make(left, "A"), Make(right, "B"), Make(left, "C"), Make(right, "D"), Make(left, "E")];
        Scene.Add(new FeatureButtons { All = all, Places = 2 }).Refresh();
        Assert.Equal("A_B_C_D", string.Join('_', all.Where(button => button.Node.ActiveSelf).Select(button => button.IconName)));
    }

    public override void Dispose()
    {
        // The bindings are static and would otherwise reach into the next test.
        DependencyProvider.UnBindAllInstances();
        base.Dispose();
    }

    private static FakeButton Make(Node row, string? name) =>
        FeatureButton.Make(row, "race", 0, 0, look => new FakeButton(name) { Look = look });

    private sealed class FakeButton(string? name) : BaseEventButton
    {
        public bool IsOffered { get; set; } = true;

        public override bool IsOnOffer => IsOffered;

        public override string? IconName => name;

        protected override string EventName => "";

        public string Word { get; set; } = "";

        public override void ShowState() => ShowWord(Word);

        public override void OnButtonClicked()
        {
        }
    }
}
