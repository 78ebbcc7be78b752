/*
 * Fills the profile popup with the stored name and the player's results, and lets the name be
 * changed. ProfileLayout sets the public properties first; Initialize then writes the texts and
 * begins with the first tab. While a name is typed, the edit panel stands in for the name panel,
 * and confirming or cancelling changes back. What is shown as the name comes from
 * PlayerProfileManager, so a refused name gives way to the stored one.
 */
using Engine.Scene;
using Engine.Widgets;
using Numora.Board;
using Numora.Constants;
using Numora.Daily;
using Numora.Duels;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Profiles;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Profile;

/// <summary>The player's name, which can be changed, and what was reached so far.</summary>
internal sealed class ProfileScreen : QuorrelPopup
{
    /// <summary>
    /// The entry at a tab's index is reported when that tab is chosen, so the order must be that of
    /// the tabs.
    /// </summary>
    private static readonly string[] TabRows =
        [GameTrackingConstants.TRACK_CLASSICAL, GameTrackingConstants.TRACK_DUELS, GameTrackingConstants.TRACK_DAILY];

    private readonly PlayerProfileManager _profile = DependencyProvider.Get<PlayerProfileManager>();

    public TabSwitch Tabs { get; set; } = null!;

    /// <summary>One for each tab.</summary>
    public Node[] Areas { get; set; } = [];

    /// <summary>The values of each box: relax, expert, duels, daily.</summary>
    public VelkoText[][] Boxes { get; set; } = [];

    /// <summary>The name and its button, replaced by <see cref="EditPanel"/> while it is typed.</summary>
    public Node NamePanel { get; set; } = null!;

    public VelkoText NameText { get; set; } = null!;

    public Node EditPanel { get; set; } = null!;

    public InputField NameField { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        ShowName();
        ShowFacts();
        Begin();
    }

    /// <summary>The first tab is open, and nothing is being typed.</summary>
    public void Begin()
    {
        // Handlers are added here, so a second call on the same screen would make each event act
        // twice.
        Tabs.Changed += tab => ShowTab(tab, isChosen: true);
        NameField.Submitted += _ => OnEditConfirmedClicked();
        NameField.Cancelled += OnEditCancel;
        // The player did not choose this tab, so it is shown without a report.
        ShowTab(0, isChosen: false);
        ToggleEditing(false);
    }

    public override void PostShow() =>
        Report(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_PROFILE, TrackingConstants.TRACK_VIEW);

    public void OnBackBtnClicked() => Close();

    public void OnEditBtnClicked()
    {
        Report(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_PROFILE, GameTrackingConstants.TRACK_NAME_UPDATE);
        ToggleEditing(true);
        // The field lies in the edit panel, so the panel is made active before typing begins.
        NameField.Edit();
        ReportEditing(TrackingConstants.TRACK_VIEW);
    }

    public void OnEditConfirmedClicked()
    {
        ToggleEditing(false);
        // A text that is too short or too long ends here, before anything is reported or saved.
        if (!PlayerNames.HasRightLength(NameField.Text))
            return;

        ReportEditing(TrackingConstants.TRACK_CONFIRM);
        ReportEditing(TrackingConstants.TRACK_UPDATE);
        // The length is checked again after cleaning: "J!" has two characters and passes above,
        // but only "J" remains, so Clean gives null and the stored name is kept.
        if (PlayerNames.Clean(NameField.Text) is { } name)
            _profile.SetPlayerName(name);
        // Reading the name back from the profile puts the cleaned form, or the former name, in
        // both the label and the field.
        ShowName();
    }

    public void OnEditCancel()
    {
        ReportEditing(TrackingConstants.TRACK_CLOSE);
        ToggleEditing(false);
        // Puts the stored name back in the field, so that the next edit does not begin with the
        // discarded text.
        ShowName();
    }

    /// <summary>Who has no name yet is asked for one.</summary>
    public void ShowName(string name)
    {
        NameText.Text = name.Length > 0 ? name : LocalizationManager.Localize("Your name");
        NameText.Colour = name.Length > 0 ? Theme.Style.Colour.Ink : Theme.Style.Colour.InkSoft;
        // The field gets the name itself, even when empty, so the request for a name never becomes
        // text to edit.
        NameField.Text = name;
    }

    private void ShowFacts()
    {
        var player = DependencyProvider.Get<PlayerProgressManager>();
        var boards = DependencyProvider.Get<LevelProgressManager>().LevelDataObject;
        var duels = DependencyProvider.Get<BattleModeFeature>();
        var days = DependencyProvider.Get<CalendarProgressManager>();
        // The rows stand in the order of Boxes: relax, expert, duels, daily.
        string[][] facts =
        [
            ProfileFacts.Relax(player, boards?.RelaxLevelProgress),
            ProfileFacts.Expert(player, boards?.ExpertLevelProgress),
            ProfileFacts.Duels(duels.GetAllSeasonsData().Values.SelectMany(year => year.Values), duels.GetHighestWinStreak()),
            ProfileFacts.Daily(days.GetCalendarYearData().Values.SelectMany(year => year)),
        ];
        // Zip stops at the shorter side, so a box or text without a partner is left as it is and
        // no error shows.
        foreach (var (texts, values) in Boxes.Zip(facts))
            foreach (var (text, value) in texts.Zip(values))
                text.Text = value;
    }

    private void ShowTab(int tab, bool isChosen)
    {
        if (isChosen)
            Report(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_PROFILE, TabRows[tab]);
        for (var i = 0; i < Areas.Length; i++)
            Areas[i].SetActive(i == tab);
    }

    /// <summary>
    /// A player without a name is treated as one with an empty name.
    /// </summary>
    private void ShowName() => ShowName(_profile.GetPlayerName() ?? "");

    private void ToggleEditing(bool isEditing)
    {
        EditPanel.SetActive(isEditing);
        NamePanel.SetActive(!isEditing);
    }

    /// <summary>
    /// These reports name no screen; the name update itself is the subject.
    /// </summary>
    private static void ReportEditing(string action) => Report("", GameTrackingConstants.TRACK_NAME_UPDATE, action);

    private static void Report(string screen, string subject, string action) =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, c: screen, o: subject, f: action);
}
