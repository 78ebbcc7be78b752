using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.House;
using Tolvane.Localisation;
using Tolvane.Network;
using Tolvane.Network.Connectivity;
using Tolvane.Network.Local;
using Tolvane.Telemetry;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.Boot;

/// <summary>What the library keeps for the whole process.</summary>
public static class ProcessWide
{
    /// <summary>
    /// Another game in the same process must find nothing of the one that ends. Nothing is saved here: closing a game has
    /// saved it before, and a killed one never gets here.
    /// </summary>
    public static void Forget()
    {
        DependencyProvider.TryGetInstance<CommonDataHandler>()?.Freeze();
        DependencyProvider.UnBindAllInstances();
        TrackingQueue.ForgetFormerRun();
        SaveFolder.DropAllUnwritten();
        Track.Forget();
        BootDependencyEvents.Clear();
        LocalBackend.IsCutOff = false;
        HouseAds.Answer = HouseAnswer.Player;
        InternetCheck.Forget();
        ServiceSettings.Forget();
        ServerTimeHandler.Forget();
        LocalizationManager.AutoLanguage();
        Dudodu.Forget();
    }
}
