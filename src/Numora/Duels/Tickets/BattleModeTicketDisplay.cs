/*
 * Shows the ticket count as a pill, with a countdown while tickets are still refilling, and opens
 * the offer for more on a tap. While enabled it listens to the inventory and to the refill timer;
 * both lead to the same texts, and events for other items are dropped. Refresh redraws everything
 * from the managers' present values, so the display holds no count of its own that could go stale.
 */
using Engine.Scene;
using Numora.Duels.Widgets;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Core;
using Tolvane.Economy.RefillingItems;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.Duels.Tickets;

/// <summary>The player's tickets, and the time to the next one. The whole pill leads to more of them.</summary>
internal sealed class BattleModeTicketDisplay : Component
{
    private const float Height = 100;
    /// <summary>
    /// Width with the countdown; Narrow is the width without it.
    /// </summary>
    private const float Wide = 452;
    private const float Narrow = 262;

    private readonly InventoryItemEnum _tickets = NumoraInventory.BattleModeTickets;

    public required VelkoText TicketCountText { get; init; }

    public required VelkoText TicketCountTimerText { get; init; }

    public required Node TicketsCountdownObject { get; init; }

    public int MaxBattleModeTicketCount => Refilling.GetMaxCount(_tickets);

    private static InventoryManager Inventory => DependencyProvider.Get<InventoryManager>();

    private static RefillingInventoryManager Refilling => DependencyProvider.Get<RefillingInventoryManager>();

    public static BattleModeTicketDisplay Make(Node content, float y)
    {
        var colour = Theme.Style.Colour;
        var pill = new Node("Tickets");
        pill.Rect.Top(0, y, Wide, Height).Wide(WideDuels.Tickets);
        Surfaces.On(pill, Parts.Pill, catches: true);
        // Parts are pinned to the pill's left or right edge instead of its middle, because Refresh
        // changes the width and they must keep their distance from that edge.
        FromLeft(Surfaces.Art(pill, "ticket", 0, Height / 2, 116).Node, 56);
        var count = Texts.FromLeft(pill, "", Lettering.Count(50), 112, Height / 2, 54).Raw();
        count.Align = Engine.Typography.HorizontalAlign.Centre;
        // Divider, clock and time share one node, so that Refresh can hide them together.
        var waiting = Node.Filling("Countdown", pill);
        FromLeft(Surfaces.Part(waiting, new FlatPart(colour.PlumLight), 0, Height / 2, 3, 56).Node, 172);
        FromLeft(Surfaces.Art(waiting, "clock", 0, Height / 2, 44, colour.Porcelain).Node, 210);
        var timer = Texts.FromLeft(waiting, "", Lettering.Count(38), 240, Height / 2, 116).Raw();
        timer.Align = Engine.Typography.HorizontalAlign.Centre;
        FromRight(Surfaces.Part(pill, new FlatPart(colour.Jade), 0, Height / 2, 74, 74).Node, 50);
        FromRight(Surfaces.Art(pill, "plus", 0, Height / 2, 41, colour.Porcelain).Node, 50);
        var display = pill.Add(new BattleModeTicketDisplay { TicketCountText = count, TicketCountTimerText = timer, TicketsCountdownObject = waiting });
        Buttons.Finish(pill, pill.Add<PressScale>().Follow, content, null).DoOnClick += display.OnAddTicketsClicked;
        return display;
    }

    /// <summary>
    /// With a maximum of 5, a count of 3 gives the wide pill with the countdown; 5 or more gives
    /// the narrow one.
    /// </summary>
    public void Refresh()
    {
        var count = Inventory.GetCountForItem(_tickets);
        var isWaiting = count < MaxBattleModeTicketCount;
        TicketCountText.Text = $"{count}";
        TicketsCountdownObject.SetActive(isWaiting);
        // Only the width changes; the anchored position is passed back as it was.
        Node.Rect.Place(new(0.5f, 1), Node.Rect.AnchoredPosition, new(isWaiting ? Wide : Narrow, Height));
        // The time is written at once, so that the countdown doesn't wait for the next timer event
        // to show a value.
        OnTicketsTimerChanged(_tickets, Refilling.GetRemainingTime(_tickets));
    }

    /// <summary>
    /// The popup calls back on closing, when this display may already be gone, hence the check in
    /// RefreshIfAlive.
    /// </summary>
    public void OnAddTicketsClicked() =>
        ScreenManager.OpenPopup<TicketsIapPopup>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen(), OnCloseCallback = RefreshIfAlive });

    protected override void OnEnabled()
    {
        Inventory.InventoryUpdated += UpdateInventoryText;
        Refilling.OnTimerChanged += OnTicketsTimerChanged;
        // Changes made while the display was disabled raised no handler here, so it catches up
        // now.
        Refresh();
    }

    protected override void OnDisabled()
    {
        // On the way out a manager may no longer exist. TryGetInstance with ?. then skips the
        // removal, where Get would demand an instance.
        DependencyProvider.TryGetInstance<InventoryManager>()?.InventoryUpdated -= UpdateInventoryText;
        DependencyProvider.TryGetInstance<RefillingInventoryManager>()?.OnTimerChanged -= OnTicketsTimerChanged;
    }

    private void RefreshIfAlive()
    {
        if (this.Alive())
            Refresh();
    }

    private void UpdateInventoryText(InventoryItemEnum item, InventoryUpdateValues values)
    {
        if (item == _tickets)
            Refresh();
    }

    /// <summary>
    /// Serves both the timer event and Refresh. The event also reports other refilling items, whose
    /// time must not appear here.
    /// </summary>
    private void OnTicketsTimerChanged(InventoryItemEnum item, long timeLeft)
    {
        if (item == _tickets)
            TicketCountTimerText.Text = TimeFormat.GetTimerStringWithFormat(timeLeft, TimeFormatEnum.XDHXMM);
    }

    private static void FromLeft(Node part, float x) => Pin(part, 0, x);

    private static void FromRight(Node part, float x) => Pin(part, 1, -x);

    /// <summary>
    /// Moves the horizontal anchor to the left edge for side 0 or the right for side 1, measured
    /// from the top. The height set before is kept; FromRight negates x, so 50 means 50 inwards
    /// from the right.
    /// </summary>
    private static void Pin(Node part, float side, float x)
    {
        part.Rect.AnchorMin = part.Rect.AnchorMax = new(side, 1);
        part.Rect.AnchoredPosition = part.Rect.AnchoredPosition with { X = x };
    }
}
