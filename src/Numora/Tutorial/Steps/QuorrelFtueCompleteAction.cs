using System.Collections;
using Numora.Board;
using Numora.Constants;
using Numora.LevelComplete;
using Numora.Screens;
using Numora.Tutorial.Ending;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Screens;
using Tolvane.Sequences.Actions;
using Tolvane.Tracking;

namespace Numora.Tutorial.Steps;

/// <summary>Opens what follows the first steps. The first time they count as seen from here on.</summary>
internal sealed class QuorrelFtueCompleteAction : GameAction
{
    protected override IEnumerator GameActionLogicEnumerator()
    {
        Open(ActionSequenceManager.CurrentlyActiveScreen as FtueGameplayScreen).FireAndForgetSafeAsync(Dudodu.Instance);
        yield return null;
        OnGameActionCompleted();
    }

    /// <summary>The board goes when the next screen stands, so that nothing else is seen between them.</summary>
    private async Task Open(FtueGameplayScreen? board)
    {
        ActionSequenceManager.CurrentlyActiveScreen = null;
        try
        {
            await OpenNext(DependencyProvider.Get<PlayerProgressManager>());
        }
        finally
        {
            board?.Leave();
        }
    }

    private static async Task OpenNext(PlayerProgressManager player)
    {
        if (player.GetFtueSeenStatus())
        {
            await OpenAfterReplay(player.LastOpenedLevelMode);
            DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_FTUE, f: TrackingConstants.TRACK_COMPLETE);
            return;
        }

        await ScreenManager.OpenScreenAsync<FtueLevelCompleteScreen>();
        player.SetFtueSeen(true);
        DependencyProvider.Get<CommonDataHandler>().SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>Players who know the game go on where they are; there is nothing to earn.</summary>
    private static Task OpenAfterReplay(LevelMode mode)
    {
        DependencyProvider.Get<GameCacheHandler>().LeaveFtueScreen();
        var nothing = new BaseLevelCompleteScreenData();
        return mode == LevelMode.Expert
            ? ScreenManager.OpenScreenAsync<ExpertLevelCompleteScreen>(nothing)
            : ScreenManager.OpenScreenAsync<RelaxLevelCompleteScreen>(nothing);
    }
}
