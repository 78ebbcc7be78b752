/*
 * Fills one place in the icon row with a game's icon and name, and passes a press on to the
 * callback that AdwallPopup supplies.
 */
using Engine.Drawing;
using Engine.Scene;
using Tolvane.CrossPromotion;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.CrossPromotion;

/// <summary>One game by its icon and its name. To show it counts as recommending it.</summary>
internal sealed class AdwallGameHolder : Component
{
    public required Image GameIcon { get; init; }

    public required VelkoText GameName { get; init; }

    public required VelkoButton Button { get; init; }

    /// <summary>
    /// Call it once for each holder: a second call would add a second click handler, so one press
    /// would open the game twice, and would count another view.
    /// </summary>
    public void Initialize(string gameId, AdwallManager adwallManager, Action<string, string> openGame)
    {
        GameIcon.Sprite = adwallManager.LoadSprite(adwallManager.GetGameIconPath(gameId));
        // The game must have a detail record; without one this throws.
        GameName.SetText(adwallManager.GetGameDetail(gameId)!.Name);
        Button.DoOnClick += () => openGame(gameId, $"icon_click_{gameId}");
        adwallManager.OnGameViewed(gameId);
    }
}
