using Tolvane.Screens;

namespace Numora.Screens.TopBars;

/// <summary>
/// What the top bars lead to. Those features show a top bar themselves, so the bars must not name them: the boot does.
/// </summary>
internal interface ITopBarDoors
{
    void OpenSettings();

    void OpenProfile();

    void OpenTrophies();

    void OpenNoAds();

    /// <param name="startSource">What led there, for telemetry.</param>
    void OpenStore(string startSource);

    /// <summary>The makers' tools.</summary>
    /// <param name="level">The one that is being played, if any.</param>
    void OpenCheats(ZumScreenData? level = null);

    /// <summary>Asks before the daily challenge is left.</summary>
    void AskBeforeLeaving();
}
