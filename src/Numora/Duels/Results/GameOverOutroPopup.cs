/*
 * Shows how a duel ended, both players' scores and the points won, before the screen with the
 * league standing. Initialize fills the widgets, IntroAnimation starts Play, and Play runs the
 * cards, the crown, the celebration and the quest in turn. ShowIt then waits for the feature's own
 * step and reveals the tap area. A tap leads to the league screen, by way of the streak popup if
 * the streak has grown.
 */
using System.Collections;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Quests;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Results;

/// <summary>Both players after a duel. A tap leads on to what it was worth.</summary>
internal sealed class GameOverOutroPopup : ZumScreen
{
    private const float CardSeconds = 0.35f;
    private const float CrownSeconds = 0.25f;

    /// <summary>As a share of the window.</summary>
    private const float CardWay = 0.76f;

    /// <summary>Nothing may follow before the result has been taken in.</summary>
    private const float RestSeconds = 0.8f;

    private GameOverOutroPopupData _data = null!;
    private bool _isStreakToBeShown;
    /// <summary>
    /// Set by the first tap and not reset here, so further taps can't open the next popup again.
    /// </summary>
    private bool _isLeft;

    public VelkoText Title { get; set; } = null!;

    public Node WinLight { get; set; } = null!;

    public ResultSide Player { get; set; } = null!;

    public ResultSide Opponent { get; set; } = null!;

    public VelkoText TimeElapsedText { get; set; } = null!;

    public VelkoText PointsEarnedText { get; set; } = null!;

    public Image League { get; set; } = null!;

    public ParticleEmitter ConfettiOnWin { get; set; } = null!;

    public QuestPlate Quest { get; set; } = null!;

    public Node TapToContinue { get; set; } = null!;

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    public override void Initialize(ZumScreenData? data)
    {
        _data = (GameOverOutroPopupData)data!;
        _isStreakToBeShown = _data.Quests.HasStreakGrown;
        var score = _data.Score;
        Player.Show(_data.PlayerName, score.PlayerScore, score.TotalScore, score.PlayerLives, _data.PlayerWon);
        Opponent.Show(_data.OpponentData.OpponentProfile.PlayerName, score.OpponentScore, score.TotalScore, score.OpponentLives, !_data.PlayerWon);
        FlagFrame.ShowBoth(Player.Flag, Opponent.Flag, _data.OpponentData.OpponentProfile);
        TimeElapsedText.SetText("Time: {0}", _data.TimeElapsed);
        // Celebrate counts up from here after a win; after a loss the zero stays.
        PointsEarnedText.Text = "0";
        League.Sprite = Duels.GetSpriteForLeague(_data.Before.League);
        Title.SetText(_data.Title);
        if (_data.PlayerWon)
            Title.Colour = Theme.Style.Colour.HoneyLight;
        WinLight.SetActive(_data.PlayerWon);
        // The tap area lies inside this node, so hiding it also blocks OnTap until ShowIt has
        // finished.
        TapToContinue.SetActive(false);
        Report(TrackingConstants.TRACK_VIEW);
    }

    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        // The type asked for by the caller is ignored, as this screen always fades in. The
        // animation of the parts starts at once and doesn't wait for the callback.
        base.IntroAnimation(callback, ScreenAnimationType.FadePopup);
        StartRoutine(Play());
    }

    public void OnTap()
    {
        if (_isLeft)
            return;

        _isLeft = true;
        Report(GameTrackingConstants.TRACK_CONTINUE);
        if (!_isStreakToBeShown)
        {
            OpenBattleModeGameOverScreen();
            return;
        }

        _isStreakToBeShown = false;
        // The league screen opens when the streak popup closes, so the two don't lie on top of
        // each other.
        ScreenManager.OpenPopup<DailyQuestStreakPopup>(new ZumScreenData
        {
            HostScreen = ScreenManager.GetCurrentScreen(),
            OnCloseCallback = OpenBattleModeGameOverScreen,
        });
    }

    private IEnumerator Play()
    {
        PlaySounds();
        // The way is taken from the current window, so the cards cover the same share of it at any
        // width; the sign decides the side.
        var way = GameHost.Require().Stage.Size.X * CardWay;
        Player.SlideIn(-way, CardSeconds);
        Opponent.SlideIn(way, CardSeconds);
        // The crown waits until the cards stand still, as it belongs on the winner's.
        yield return Wait.Seconds(CardSeconds);
        (_data.PlayerWon ? Player : Opponent).DropCrown(CrownSeconds);
        yield return Wait.Seconds(CrownSeconds);
        if (_data.PlayerWon)
            Celebrate();
        // Both must hold: the quest was done in this duel, and a duel quest is found to show.
        if (_data.Quests.IsQuestDone && QuestReport.Find(QivQuestType.NumberOfDuels) is { } quest)
            Quest.SlideIn(quest);
        // Leaves time for the points to count up and for a rest. Before the tap area can appear,
        // 0.35 + 0.25 + 0.8 = 1.4 seconds and the count-up have passed; a loss waits just as long.
        yield return Wait.Seconds(Theme.Style.Motion.CountUp + RestSeconds);
        // The routine can't await a task, so this one runs on by itself and its errors go to the
        // helper.
        ShowIt().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void Celebrate()
    {
        ConfettiOnWin.Play();
        // Worked out from both leagues as they were before the duel, since the win may already
        // have moved the player up.
        var points = LeagueRules.GetPointsOnWin(_data.Before.League, _data.OpponentData.OpponentLeague);
        // Rounded at each step to show whole points: with 25 to win, half way is 12.5 and shows as
        // +12, as halves go to the even number.
        Tween.Run(this, Theme.Style.Motion.CountUp, share => PointsEarnedText.Text = $"+{MathF.Round(points * share)}", Theme.Style.Motion.Ease.Out);
    }

    /// <summary>An ad may come between the duel and the way on.</summary>
    private async Task ShowIt()
    {
        await Guard.Run(Duels.CheckAndShowIt);
        // The wait may outlast this screen, and its nodes must not be touched once it is gone.
        if (!this.Alive())
            return;

        Report(GameTrackingConstants.TRACK_ANIM_COMPLETE);
        TapToContinue.SetActive(true);
    }

    /// <summary>This one stays below it.</summary>
    private void OpenBattleModeGameOverScreen() =>
        ScreenManager.OpenPopup<BattleModeGameOverScreen>(new BattleModeGameOverScreenData(_data.PlayerWon, _data.Title, _data.PlayerName, _data.Before));

    private void PlaySounds()
    {
        // Both sounds of a pair start together, at the same time as the cards set off.
        string[] sounds = _data.PlayerWon
            ? [AudioConstants.LevelCompleteAudioClipName, AudioConstants.ConfettiAudioClipName]
            : [AudioConstants.BattleModeLoseAudioClipName, AudioConstants.IncorrectAudioClipName];
        foreach (var sound in sounds)
            DependencyProvider.Get<AudioController>().PlaySound(sound);
    }

    private static void Report(string action) => DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_DUELS_COMPLETE_SCREEN, f: action);
}
