using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.Grants;

/// <summary>How the library shows what it has granted.</summary>
public static class GrantPopups
{
    /// <summary>In the game's own popup, where its callbacks offer one.</summary>
    public static void Open(GenericGrantPopupData popupData)
    {
        if (DependencyProvider.Get<GameCallbacks>() is IGrantPopupOpener game)
            game.OpenGenericGrantAnimationPopup(popupData);
        else
            ScreenManager.OpenPopup<GenericGrantPopup>(popupData);
    }
}

/// <summary>For a game's <see cref="GameCallbacks"/>.</summary>
public interface IGrantPopupOpener
{
    void OpenGenericGrantAnimationPopup(GenericGrantPopupData popupData);
}
