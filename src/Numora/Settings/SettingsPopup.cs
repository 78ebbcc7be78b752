/*
 * Joins the settings card to the stored preferences and reports what the player does there.
 * Initialize binds each switch to one preference, hides the rows that don't apply, has
 * SettingsLayout close the gap and fills in version and player. After that the click handlers do
 * the work, and a switch writes its preference at once, with no step to confirm. The layout must
 * have set the nodes and switches before Initialize runs.
 */
using Engine.Hosting;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Screens;
using Numora.Screens.TopBars;
using Numora.Tutorial;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Localisation;
using Tolvane.Network;
using Tolvane.Players;
using Tolvane.Preferences;
using Tolvane.Screens;
using Tolvane.Sequences.Actions;
using Tolvane.Tracking;
using Tolvane.UI.Widgets;

namespace Numora.Settings;

/// <summary>Sound, music, vibration and large numbers; the way to the rules, and who the player is.</summary>
internal sealed class SettingsPopup : QuorrelPopup
{
    /// <summary>
    /// Set in Initialize before the switches are bound; their delegates read this field at each
    /// change.
    /// </summary>
    private CommonPrefsManager _preferences = null!;

    public CommonUiToggle SfxToggle { get; set; } = null!;

    public CommonUiToggle MusicToggle { get; set; } = null!;

    public CommonUiToggle VibrationToggle { get; set; } = null!;

    public CommonUiToggle LargeFontToggle { get; set; } = null!;

    public Node LargeFontSettingsContainer { get; set; } = null!;

    /// <summary>The card. It is as high as its rows need.</summary>
    public Node PopupContent { get; set; } = null!;

    /// <summary>Version and player.</summary>
    public VelkoText DataText { get; set; } = null!;

    public VelkoText CopyHint { get; set; } = null!;

    public Node CheatsButton { get; set; } = null!;

    private static string PlayerId => DependencyProvider.Get<UserDataHandler>().GamePlayerId;

    public override void Initialize(ZumScreenData? data)
    {
        _preferences = DependencyProvider.Get<CommonPrefsManager>();
        Bind(SfxToggle, TrackingConstants.TRACK_SOUND, () => _preferences.SfxEnabled, on => _preferences.SfxEnabled = on);
        Bind(MusicToggle, TrackingConstants.TRACK_MUSIC, () => _preferences.MusicEnabled, on => _preferences.MusicEnabled = on);
        Bind(VibrationToggle, TrackingConstants.TRACK_VIBRATION, () => _preferences.VibrationEnabled, on => _preferences.VibrationEnabled = on);
        Bind(LargeFontToggle, GameTrackingConstants.TRACK_LARGE_FONT, () => _preferences.LargeFontEnabled, on => _preferences.LargeFontEnabled = on);
        // The switch's parent is its whole row, with icon and label. Without a motor the row goes,
        // though its switch stays bound.
        VibrationToggle.Node.Parent!.SetActive(DependencyProvider.Get<HapticsManager>().Motor != null);
        LargeFontSettingsContainer.SetActive(DependencyProvider.Get<CellFontSizeManager>().IsExperimentEnabled);
        // Only after both rows are switched, as CloseUp counts the hidden ones: with both gone the
        // card is 1030 - 240 = 790 high.
        SettingsLayout.CloseUp(PopupContent, LargeFontSettingsContainer.Parent!);
        DataText.Text = $"v{typeof(SettingsPopup).Assembly.GetName().Version!.ToString(3)} ID: {PlayerId}";
        CheatsButton.SetActive(DependencyProvider.Get<UserDataHandler>().IsSuperUser);
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow() => SendTracking(TrackingConstants.TRACK_VIEW);

    /// <summary>Plays the first steps again, over this popup.</summary>
    public void OnHowToPlayClicked()
    {
        // The pattern also fails on null. While another sequence plays, none is started, but the
        // click is still reported.
        if (DependencyProvider.Get<ActionSequenceManager>() is { IsPlaying: false } sequences)
            sequences.ExecuteSequence(QuorrelFtueSequence.Name, new SequenceTrackData());
        SendTracking(TrackingConstants.TRACK_FTUE);
    }

    public void OnPrivacyPolicyClicked()
    {
        SendTracking(TrackingConstants.TRACK_PRIVACY);
        WebPage.OpenLegal(ServiceSettings.Current.PrivacyPage);
    }

    public void OnCloseClicked()
    {
        // Reported before closing, because SendTracking asks for the current screen at the moment
        // of the call.
        SendTracking(TrackingConstants.TRACK_CLOSE);
        Close();
    }

    public void OnDataClicked()
    {
        // Copies the bare id, without the version that stands before it on the card.
        GameHost.Require().Input.Clipboard.Text = PlayerId;
        CopyHint.SetText("Copied");
    }

    public void OnCheatsButtonClicked()
    {
        // The popup closes first, so the tools don't open over it. No level is passed on.
        Close();
        DependencyProvider.Get<ITopBarDoors>().OpenCheats();
    }

    private static void SendTracking(string what) =>
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_SETTINGS, what);

    private static void Bind(CommonUiToggle toggle, string name, Func<bool> get, Action<bool> set)
    {
        // The first state is set before OnToggle is, so showing the stored value neither writes
        // nor reports through this handler. OnToggle is assigned, not added to, so binding again
        // replaces the handler.
        toggle.Initialize(get());
        toggle.OnToggle = on =>
        {
            set(on);
            // Reads the preference back, so the report tells what is stored and not what was asked
            // for.
            Report(name, get() ? TrackingConstants.TRACK_ON : TrackingConstants.TRACK_OFF);
        };
    }

    /// <summary>Reports count the dialog's row twice for each change.</summary>
    private static void Report(string name, string state)
    {
        // One change sends three rows: one with the level, then two equal ones for the dialog,
        // with name and state joined by an underscore. Don't fold the equal calls into one.
        var level = DependencyProvider.Get<GameCallbacksHandler>().GetClassTrackingForLevel();
        Track.AddTracking(TrackingConstants.TRACK_GAME, DialogTrack.World, GameTrackingConstants.TRACK_SETTINGS, level, name, state);
        SendTracking($"{name}_{state}");
        SendTracking($"{name}_{state}");
    }
}
