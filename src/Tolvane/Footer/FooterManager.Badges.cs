/*
 * Reads and changes the badge of a tab, keyed by the class of its feature. A change is tracked,
 * stored by the file handler and only then signalled, so whoever hears the signal can already read
 * the new state.
 */
using Tolvane.Common;
using Tolvane.Tracking;

namespace Tolvane.Footer;

/// <summary>The badges, by the class of the tab's feature. A class without a tab has none.</summary>
public sealed partial class FooterManager
{
    public bool GetJewelNotifState(Type featureType) => GetJewelNotifData(featureType)?.State == true;

    public FooterJewelNotifDataEntry? GetJewelNotifData(Type featureType) =>
        HasTab(featureType) ? _fileHandler.GetEntry(featureType) : null;

    public void SetJewelNotifState(Type featureType, bool state)
    {
        if (!HasTab(featureType))
            return;

        try
        {
            Track.AddTracking("jewel", "footer", "jewel", f: state ? "true" : "false", g: featureType.Name);
            _fileHandler.SetState(featureType, state);
            _signalBus.Fire(new FooterJewelToggleSignal(state, featureType));
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    /// <summary>
    /// Compares exact runtime classes: asking with a base class or interface of the feature finds
    /// no tab.
    /// </summary>
    private bool HasTab(Type featureType) => FooterConfig?.Screens.Exists(tab => tab.Feature!.GetType() == featureType) == true;
}
