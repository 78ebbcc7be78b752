using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Actions;
using Tolvane.Tracking;

namespace Numora.Tutorial;

/// <summary>The first steps. It lies over all other screens, or stands alone on the first start.</summary>
internal sealed class FtueGameplayScreen : ZumScreen
{
    private readonly GameCacheHandler _gameCacheHandler = DependencyProvider.Get<GameCacheHandler>();

    public Backdrop Backdrop { get; set; } = null!;

    public FtueBoard Board { get; set; } = null!;

    public PuzzleLevelData LevelData { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        DependencyProvider.Get<QuorrelFtueManager>().Initialize(Board, LevelData);
        _gameCacheHandler.SetFtueScreen();
        Backdrop.Prepare(ChaptersProgressManager.ShownIndex);
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_FTUE_SCREEN, f: TrackingConstants.TRACK_VIEW);
    }

    /// <summary>Makes way for what stands below it.</summary>
    public void Leave()
    {
        GameHost.Require().Input.BackHandlers.Remove(GoBack);
        var group = Node.GetOrAdd<CanvasGroup>();
        group.BlocksRaycasts = false;
        Tween.Alpha(group, 0, Theme.Style.Motion.ScreenIn).OnComplete(() => Node.Destroy());
    }

    public override void DoBeforeClose() => _gameCacheHandler.LeaveFtueScreen();

    protected override void OnCreated() => GameHost.Require().Input.BackHandlers.Add(GoBack);

    protected override void OnDestroyed()
    {
        GameHost.Current?.Input.BackHandlers.Remove(GoBack);
        DependencyProvider.TryGetInstance<QuorrelFtueManager>()?.Forget(Board);
    }

    /// <summary>Who looks at the first steps again may leave them; a new player has nowhere else to go.</summary>
    protected override bool GoBack()
    {
        if (ScreenManager.GetTopScreen() != null)
            DependencyProvider.Get<ActionSequenceManager>().KillCurrentSequence();
        return true;
    }
}
