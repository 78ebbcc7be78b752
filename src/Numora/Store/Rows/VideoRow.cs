/*
 * Builds the row for the free coins and wires it to QivStoreW2EBehaviour, which runs it. The
 * reward comes from the economy settings, and the same value is both written on the card and given
 * to the behaviour. The number of marks comes from the behaviour's Total, so the behaviour is made
 * before the marks and added to the card when they are done.
 */
using Engine.Scene;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Core;

namespace Numora.Store.Rows;

/// <summary>Coins for a video, as long as there are videos left.</summary>
internal static class VideoRow
{
    private const float Middle = 74;
    private const float MarksY = 100;
    private const float MarkWidth = 28;
    private const float MarkStep = 36;

    public static ITemplate Template => new Template<QivStoreW2EBehaviour>(() =>
    {
        var reward = DependencyProvider.Get<EconomyManager>().Settings.StoreVideoReward;
        var card = StoreCards.MakeLong("Free", 160);
        var content = StoreCards.FillLong(card, Middle, "coins-1", 116);
        Texts.FromLeft(content, "", Lettering.Label(48), StoreCards.TextLeft, 50, 490).Write(ProductFace.Of(reward));
        var button = StoreCards.AddButton(card, ButtonKind.Honey, "Free", Middle, icon: "video");
        var row = new QivStoreW2EBehaviour { Reward = reward, Button = button.Face(), };
        for (var i = 0; i < row.Total; i++)
            row.Marks.Add(AddMark(content, StoreCards.TextLeft + i * MarkStep));
        // The text starts after the last mark: with 3 marks at 280 + 3 * 36 + 20 = 408, and with
        // none at 300.
        row.RemainingW2ECount = Texts.FromLeft(
            content, "", Lettering.Text(38, Theme.Style.Colour.InkSoft), StoreCards.TextLeft + row.Total * MarkStep + 20, MarksY, 300);
        button.DoOnClick += row.OnButtonClicked;
        // Added last, because the behaviour listens for changes once it is enabled, and Show
        // writes to the marks and the text.
        return card.Add(row);
    });

    /// <summary>
    /// Also used by QivStoreW2EBehaviour.Show, so a mark looks the same when built and when
    /// repainted.
    /// </summary>
    public static FlatPart Mark(bool isLeft) => new(isLeft ? Theme.Style.Colour.Honey : Theme.Style.Tint.TrackOnLight, 8);

    private static PartView AddMark(Node content, float left)
    {
        var mark = Surfaces.Part(content, Mark(true), 0, MarksY, MarkWidth, 22);
        // Takes the left edge, while HangLeft wants the middle, hence half the width more.
        StoreCards.HangLeft(mark.Node, left + MarkWidth / 2);
        return mark;
    }
}
