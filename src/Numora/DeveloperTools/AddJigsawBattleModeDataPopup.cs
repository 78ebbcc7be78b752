/*
 * Backs a developer popup that writes trophy records straight into the jigsaw and duel features.
 * Initialize fills the months and the current year, then starts loading the jigsaw configuration,
 * which AddJigsawDataBtn needs and AddBattleModeDataBtn does not. Both buttons read the fields
 * afresh on a press, check them and store one record. A bad entry ends in an exception before
 * anything is stored, so the layout runs both through Try.
 */
using System.Globalization;
using Engine.Widgets;
using Numora.Constants;
using Numora.Duels;
using Numora.Jigsaw;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.DeveloperTools;
using Tolvane.Jigsaw;
using Tolvane.Screens;
using Tolvane.UI.Widgets;

namespace Numora.DeveloperTools;

/// <summary>Fills the trophy collection: finished pictures of the jigsaw, and leagues reached in duels.</summary>
internal sealed class AddJigsawBattleModeDataPopup : DeveloperPopup
{
    /// <summary>
    /// Bounds the typed number and is not read from the configuration, so the hint "Puzzle 1 to 5"
    /// in the layout has to change with it.
    /// </summary>
    private const int MostPuzzles = 5;

    /// <summary>
    /// Stays null until ListEvents has loaded the asset; until then the dropdown has no event to
    /// index.
    /// </summary>
    private JigsawConfig? _jigsawConfig;

    public Dropdown JigsawEventDropdown { get; set; } = null!;

    /// <summary>From 1.</summary>
    public InputField JigsawPuzzleInputField { get; set; } = null!;

    public Dropdown BattleModeMonthDropdown { get; set; } = null!;

    public InputField BattleModeYearInputField { get; set; } = null!;

    public InputField BattleModeBadgeInputField { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        BattleModeMonthDropdown.Options = [.. GameConstants.MONTHS.Select((month, index) => $"{index + 1}: {month}")];
        BattleModeYearInputField.Text = CommonUtil.GetCurrentTimeDateTime().Year.ToString(CultureInfo.InvariantCulture);
        Try(ListEvents);
    }

    public void AddJigsawDataBtn()
    {
        if (_jigsawConfig == null)
            throw new WrongEntryException("Jigsaw Controller or Config not available");

        var puzzle = Entry.WholeNumber(JigsawPuzzleInputField.Text, "Puzzle", 1, MostPuzzles);
        var jigsaw = DependencyProvider.Get<QivJigsawController>();
        var jigsawEvent = JigsawEventDropdown.Value;
        // Pictures are typed from 1 but stored from 0: entry 3 is looked up and added as 2. An
        // event without an entry in the dictionary counts as having no finished picture.
        if (jigsaw.GetJigsawPuzzlesCompleted().GetValueOrDefault(jigsawEvent)?.Contains(puzzle - 1) == true)
            throw new WrongEntryException("This picture is finished already.");
        jigsaw.AddToJigsawPuzzlesCompleted(jigsawEvent, puzzle - 1);
        Say($"Added Jigsaw Data - Event: {JigsawEventDropdown.Options[jigsawEvent]}, Puzzle: {puzzle}");
    }

    public void AddBattleModeDataBtn()
    {
        var duels = DependencyProvider.Get<BattleModeFeature>();
        var year = Entry.WholeNumber(BattleModeYearInputField.Text, "Year", 1, 9999);
        var badge = (BattleModeLeague)Entry.WholeNumber(BattleModeBadgeInputField.Text, "Badge", 0, (int)BattleModeLeague.EternalMaster);
        // The dropdown counts from 0 and the season from 1, so index 0 becomes month 1.
        var month = BattleModeMonthDropdown.Value + 1;
        var season = duels.GetBattleModeSeasonalData(year, month) ?? new BattleModeSeasonData();
        season.HighestBattleModeLeagueReached = badge;
        // A season with a league has at least one game: 0 becomes 1, while 7 stays 7.
        season.TotalGamesPlayed = Math.Max(1, season.TotalGamesPlayed);
        duels.AddToSeasonalData(year, month, season);
        Say($"Added BattleMode Data - Month: {GameConstants.MONTHS[month - 1]}, Year: {year}, Badge: {badge}");
    }

    private async Task ListEvents()
    {
        var assets = DependencyProvider.Get<AssetProvider>();
        // A missing asset is no error here; the event list just stays empty.
        if (!await assets.CheckForAsset(JigsawConfigAsset.Key))
            return;
        _jigsawConfig = (await assets.LoadAssetDataAsync<JigsawConfigAsset>(JigsawConfigAsset.Key))?.JigsawConfig;
        JigsawEventDropdown.Options = [.. _jigsawConfig?.Events.Select((found, index) => $"{index}: {found.JigsawEventName}") ?? []];
    }
}
