/*
 * Shows a streak as its flame and a count of days; the same number picks the wording and is filled
 * into it.
 */
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Localisation;

namespace Numora.Quests;

internal sealed class StreakLine : Component
{
    public required Image StreakIcon { get; init; }

    public required VelkoText StreakText { get; init; }

    public void Show(int streak)
    {
        StreakIcon.Sprite = StreakTiers.Flame(streak);
        StreakText.SetText(LocalizationManager.KeyFor(streak, "{0} day", "{0} days"), streak);
    }
}
