using Numora.Screens;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Localisation;

namespace Numora.Boot;

/// <summary>Nobody shall play for hours on a full disk without knowing that nothing is kept.</summary>
internal static class UnsavedProgress
{
    /// <summary>From the first screen on: what has failed before is told now, when it can be seen.</summary>
    public static void Watch()
    {
        var saving = DependencyProvider.Get<CommonDataHandler>();
        saving.SavingFailed += Tell;
        if (saving.IsSavingFailing)
            Tell();
    }

    /// <summary>The window is closed, the game is not: what could not be saved gets another chance when the player has read it.</summary>
    /// <param name="tell">Shows a message and returns when it was read.</param>
    public static void TellBeforeEnd(Action<string> tell)
    {
        if (DependencyProvider.TryGetInstance<CommonDataHandler>() is not { IsSavingFailing: true } saving)
            return;

        tell(LocalizationManager.Localize("Your latest progress isn’t saved. Make some room on the disk, then close this message."));
        saving.SaveAllFileDataSync();
    }

    private static void Tell() => Notices.Show("Progress isn’t being saved. Is the disk full?");
}
