/*
 * Tells in a label how many days are missing until the next tier of StreakTiers, or that the
 * highest is reached.
 */
using Tolvane.Localisation;

namespace Numora.Quests;

/// <summary>What the next days of the streak lead to.</summary>
internal static class StreakWords
{
    public static void Show(VelkoText label, int streak)
    {
        // The first day already brings tier 1, so 0 lacks one day; a streak of 3 lacks 5 - 3 = 2.
        var missing = streak switch
        {
            0 => 1,
            < StreakTiers.Low => StreakTiers.Low - streak,
            < StreakTiers.High => StreakTiers.High - streak,
            _ => 0,
        };
        if (missing == 0)
            label.SetText("Maintain your streak");
        else
            label.SetText(missing == 1 ? "{0} day until the streak upgrades!" : "{0} days until the streak upgrades!", missing);
    }
}
