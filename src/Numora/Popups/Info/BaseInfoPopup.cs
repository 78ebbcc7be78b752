using Numora.Constants;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Popups.Info;

/// <summary>Explains a feature in a few pictures; a tap anywhere goes on.</summary>
internal abstract class BaseInfoPopup : QuorrelPopup
{
    /// <summary>Where the line to go on stands in a tall window.</summary>
    public virtual float TapLineY => 2064;

    /// <summary>What opened it.</summary>
    protected string ScreenSource { get; private set; } = "";

    public override void Initialize(ZumScreenData? data)
    {
        ScreenSource = data?.StartSource ?? "";
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    public void Close()
    {
        SendTracking(GameTrackingConstants.TRACK_TAP_TO_CONTINUE);
        SendTracking(TrackingConstants.TRACK_CLOSE);
        Close(ScreenAnimationType.None);
    }

    /// <summary>Each picture comes with a soft click.</summary>
    public static void PlaySoundAndHaptics()
    {
        DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(AudioConstants.SelectCellAudioClipName);
        DependencyProvider.TryGetInstance<HapticsManager>()?.PlayHaptic(HapticPreset.Selection);
    }

    protected virtual void SendTracking(string action) => DialogTrack.Add(c: ScreenSource, f: action);
}
