/*
 * Shows one calendar day: its heading, reward amounts, colours and mark. DlrLayout builds the
 * parts, and Initialize fills them from the day's rewards and state; it sets each of them anew, so
 * it can be called again when the state changes.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Numora.Daily.Login;

/// <summary>One day of the calendar with what it gives.</summary>
internal sealed class DlrCard : Component
{
    public required PartView Face { get; init; }

    public required VelkoText DayText { get; init; }

    /// <summary>One for each reward that the card has room for.</summary>
    public required IReadOnlyList<VelkoText> ItemsText { get; init; }

    public required Node Tick { get; init; }

    public required Node Cross { get; init; }

    /// <param name="rewards">With their multiplier.</param>
    /// <param name="day">From 0.</param>
    /// <param name="today">From 0.</param>
    public void Initialize(IReadOnlyList<InventoryGrantItem> rewards, DlrCardStates state, int day, int today)
    {
        // With today = 2, day 3 gives 1 and reads "Tomorrow", while day 0 gives -2 and reads "Day
        // 1".
        SetHeaderText(day - today, day + 1);
        SetDlrCardState(state);
        foreach (var (index, text) in ItemsText.Index())
        {
            // Spare texts are hidden and emptied; rewards beyond the number of texts are not
            // shown.
            text.Node.SetActive(index < rewards.Count);
            text.Text = index < rewards.Count ? $"{rewards[index].Quantity}" : "";
        }
    }

    private void SetHeaderText(int daysAhead, int number)
    {
        if (daysAhead is 0 or 1)
            DayText.SetText(daysAhead == 0 ? "Today" : "Tomorrow");
        else
            DayText.SetText("Day {0}", number);
    }

    private void SetDlrCardState(DlrCardStates state)
    {
        var (face, ink) = DlrLayout.LookOf(state);
        Face.Part = face;
        DayText.Colour = ink;
        foreach (var text in ItemsText)
            text.Colour = ink;
        // Both marks share one corner, and a state shows at most one of them.
        Tick.SetActive(state == DlrCardStates.Collected);
        Cross.SetActive(state == DlrCardStates.DidNotCollect);
    }
}
