/*
 * Takes a duel from the press to the board. StartNewBattleModeGame takes the ticket, counts and
 * saves the start and opens the search; LoadNextLevel then takes the opponent, and
 * StartBattleModeGameplayTask loads the level, plans the bot and opens the screen. If that fails,
 * StartOrGiveBack has GiveBack undo the count, the open duel and the payment. _isStarting blocks a
 * second start meanwhile, and _isPaid carries over whether there is a ticket to return.
 */
using System.Globalization;
using Numora.Board;
using Numora.Constants;
using Numora.Duels.Match;
using Numora.Duels.Opponents;
using Numora.Economy;
using Numora.Screens;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Profiles;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels;

internal sealed partial class BattleModeFeature
{
    private readonly OpponentChoice _opponents = new();
    private bool _isStarting;
    private bool _isPaid;

    /// <summary>Takes a ticket, and looks for an opponent. A second press does nothing.</summary>
    public void StartNewBattleModeGame()
    {
        if (_isStarting)
            return;

        _isStarting = true;
        // Comes before the draw below: in a new month it sets the player back to Bronze1, and the
        // opponent is drawn for that league.
        var season = Progress.OpenSeason();
        _isPaid = DependencyProvider.Get<InventoryManager>().TryRemoveFromInventory(NumoraInventory.BattleModeTickets, 1, GameTrackingConstants.TRACK_DUELS);
        season.TotalGamesPlayed++;
        // Noted and saved before the search, so that a duel abandoned from here on counts as lost
        // at the next visit in the same season.
        Progress.Change(data => (data.LastBattleModeStartTimeStamp, data.IsBattleModePlaying) = (CommonUtil.GetCurrentTimestamp(), true));
        Save();
        ScreenManager.OpenPopup<MatchmakingScreen>(new MatchmakingScreenData(_opponents.Draw(GetCurrentLeague())));
    }

    /// <summary>The opponent is found.</summary>
    public void LoadNextLevel(BattleModeOpponentData opponent) => StartOrGiveBack(opponent).FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>The player looks at the duels, from where he may begin the next one.</summary>
    public void BeginVisit()
    {
        _isStarting = false;
        Progress.BeginVisit();
    }

    private async Task StartOrGiveBack(BattleModeOpponentData opponent)
    {
        try
        {
            await StartBattleModeGameplayTask(Player.GetBattleModeIndex(), opponent);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Dudodu.LogException(exception);
            GiveBack();
        }
        finally
        {
            _isStarting = false;
        }
    }

    private async Task StartBattleModeGameplayTask(int levelIndex, BattleModeOpponentData opponent)
    {
        var catalogue = await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<LevelCatalogue>(GameConstants.BATTLEMODE_CATALOGUE, useCache: true)
            ?? throw new InvalidDataException("The duels have no levels.");
        // Wraps round after the last level: of 50 levels, index 52 loads number 2.
        var level = catalogue.Load(levelIndex % catalogue.Count);
        var pace = PlayerPace.Find(Player, level.LevelDifficulty);
        // Drawn from the league's win rate and the recent results, then handed to the bot's
        // schedule. In Silver3, with 90% won lately, the chance is 2 * 0.8 - 0.9 = 0.7.
        var willPlayerWin = Progress.GetNextMatchPredictedResult();
        var schedule = BotSchedule.Make(level, pace.Average, willPlayerWin, opponent.OpponentLeague);
        Dudodu.Log($"{pace.Describe(willPlayerWin)}\n{schedule}");
        var name = DependencyProvider.Get<PlayerProfileManager>().GetPlayerName() ?? "";
        await ScreenManager.OpenScreenAsync<BattleModeGameplayScreen>(
            new BattleModeGameplayScreenData(levelIndex, name, new BotBattleModeOppManager(opponent, schedule)) { HostScreen = ScreenManager.GetCurrentScreen() });
        // Only after the screen has opened, so that a start that fails before then meets the same
        // level again. The tracking below already sends the raised index.
        Player.IncrementBattleModeIndex();
        Track.AddTracking(
            k: TrackingConstants.TRACK_GAME, p: GetTrackPForDuels(), c: TrackingConstants.TRACK_START,
            g: string.Create(CultureInfo.InvariantCulture, $"{pace.Average}_{schedule.BotAvgMoveTime}"),
            s: $"{(int)GetCurrentLeague()}_{(int)opponent.OpponentLeague}");
    }

    /// <summary>A duel that cannot start has never been.</summary>
    private void GiveBack()
    {
        // Or BeginVisit would count this duel as a loss.
        Progress.Change(data => data.IsBattleModePlaying = false);
        Progress.OpenSeason().TotalGamesPlayed--;
        if (_isPaid)
            DependencyProvider.Get<InventoryManager>().AddToInventory(NumoraInventory.BattleModeTickets, 1, GameTrackingConstants.TRACK_DUELS);
        Save();
        ScreenManager.GetPopupIfOpen(typeof(MatchmakingScreen))?.Close();
        Notices.Show("The duel could not start. Your ticket is back.");
    }
}
