/*
 * Shows a text before a level and another after it, and reports when each one appears and goes.
 * ShowIntro loads the configuration and keeps the manager in _puzzleGratificationManager, which
 * ShowOutro reads when the level is solved. If there is no manager or no fitting text, both return
 * and nothing is shown.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Play.Words;
using Numora.Screens.Scenes;
using Tolvane.Assets;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Numora.Play.Series;

/// <summary>The words before and after a level. Without them the level goes on all the same.</summary>
internal sealed partial class ModeGameplayScreen
{
    private PuzzleGratificationManager? _puzzleGratificationManager;

    private static async Task<PuzzleGratificationManager?> LoadWords()
    {
        // Variant 0 turns the words off, and the asset is then not even loaded.
        if (DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<PuzzleGratificationRuntimes>().Variant == 0)
            return null;

        var config = await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<PuzzleGratificationConfig>(PuzzleGratificationConfig.Key);
        return config == null ? null : new PuzzleGratificationManager(config);
    }

    private async Task ShowIntro(PuzzleLevelData level, bool isNew)
    {
        _puzzleGratificationManager = await LoadWords();
        if (_puzzleGratificationManager?.TryGetIntroCopy(LevelIndex, level.LevelDifficulty, isNew) is not { } copy)
            return;

        await RackAnimationsComplete.Task;
        // Loading and the rack animation take time, in which the level may have been solved or the
        // screen closed. An intro would then come too late.
        if (IsLevelCompleted || !this.Alive())
            return;

        // The report gets the text on a single line, while the toaster gets it with its line
        // breaks.
        var words = copy.ReplaceLineEndings(" ");
        TrackDialog(words, GameTrackingConstants.TRACK_INTRO_COPY, TrackingConstants.TRACK_VIEW);
        await IntroToaster.ShowToaster(copy);
        TrackDialog(
            words, GameTrackingConstants.TRACK_INTRO_COPY,
            IntroToaster.WasDismissedByTap ? GameTrackingConstants.TRACK_USER_DISMISS : GameTrackingConstants.TRACK_DISMISS);
    }

    private async Task ShowOutro(LevelDifficulty difficulty, int mistakes)
    {
        // The pattern turns away both null and empty text, as well as a missing manager.
        if (!this.Alive() || _puzzleGratificationManager?.GetOutroText(difficulty, mistakes) is not { Length: > 0 } text)
            return;

        TrackDialog(text, GameTrackingConstants.TRACK_OUTRO_COPY, TrackingConstants.TRACK_VIEW);
        var word = OutroTextView.ShowOutroText(text);
        _jigsaw?.StayHiddenUntil(OutroTextView.Gone);
        // A press anywhere completes the word and so ends the wait below early. The node is
        // destroyed afterwards, so that it takes no presses meant for what follows.
        var tap = TapAnywhere.Make(ContentToReParent!, "TapToGoOn", word.Complete);
        await word;
        tap.Node.Destroy();
        TrackDialog(text, GameTrackingConstants.TRACK_OUTRO_COPY, GameTrackingConstants.TRACK_DISMISS);
    }
}
