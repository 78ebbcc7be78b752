/*
 * Plays a search for an opponent who is already settled when the screen opens, then reveals that
 * opponent and loads the level. Initialize fills both faces, hides the opponent's and starts
 * StartTimer, which counts the drawn seconds, calls ShowOpponent and at last hands the opponent's
 * data to LoadNextLevel. The template in MatchmakingLayout sets the properties and must have done
 * so before Initialize runs.
 */
using System.Collections;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Profiles;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Match;

/// <summary>Two players face to face: one of them is still looked for. It makes way for the board by itself.</summary>
internal sealed class MatchmakingScreen : QuorrelPopup
{
    private const float FoundSeconds = 2.25f;
    private const float FadeSeconds = 0.15f;
    private const float SpringSeconds = 0.3f;

    /// <summary>A gleam: a white window would dazzle.</summary>
    private const float FlashOpacity = 0.35f;

    private MatchmakingScreenData _data = null!;

    public DuelFace Player { get; set; } = null!;

    public DuelFace Opponent { get; set; } = null!;

    /// <summary>All that shows that one is looked for.</summary>
    public CanvasGroup SearchingEffect { get; set; } = null!;

    public VelkoText SearchingText { get; set; } = null!;

    public VelkoText QueueTimeText { get; set; } = null!;

    public VelkoText TimerText { get; set; } = null!;

    public Graphic OpponentRays { get; set; } = null!;

    public Graphic Flash { get; set; } = null!;

    public Node Versus { get; set; } = null!;

    public override bool IsAtStake => true;

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    public override void Initialize(ZumScreenData? data)
    {
        // The data must be a MatchmakingScreenData, as the opponent is read from it at once and
        // again when the search ends.
        _data = (MatchmakingScreenData)data!;
        var (opponent, league) = _data.OpponentData;
        Player.Show(DependencyProvider.Get<PlayerProfileManager>().GetPlayerName() ?? "", Duels.GetCurrentLeague());
        // The face is filled now and only made transparent below, so the reveal has nothing left
        // to load but a fade to start.
        Opponent.Show(opponent.PlayerName, league);
        FlagFrame.ShowBoth(Player.Flag, Opponent.Flag, opponent);
        (Opponent.Group.Alpha, OpponentRays.Alpha) = (0, 0);
        Report(TrackingConstants.TRACK_VIEW);
        // An opponent from the player's own league is found after 1 to 10 seconds, one from
        // another league after 10 to 20.
        StartRoutine(StartTimer(SearchTime.Draw(league == Duels.GetCurrentLeague(), Random.Shared)));
    }

    /// <summary>The ticket is given: there is no way back.</summary>
    protected override bool GoBack() => true;

    private IEnumerator StartTimer(SearchTime search)
    {
        QueueTimeText.SetText("Estimated: {0}s", search.Estimate);
        var time = 0f;
        for (var seconds = 0; seconds < search.Seconds;)
        {
            ShowTime(seconds);
            // Adds up frame times until more than a second has gone by. The rest is carried over:
            // 1.02 leaves 0.02 for the next second, so the count does not fall behind. After one
            // long frame, several seconds may pass without a wait between them.
            while (time <= 1)
            {
                yield return Wait.Frame;
                time += GameHost.Require().Clock.Delta;
            }

            time--;
            seconds++;
            PlaySound(AudioConstants.BattleModeTickAudioClipName);
        }

        ShowOpponent(search.Seconds);
        // The reveal's tweens take at most 0.3 s each way, so most of this time is left to look at
        // the opponent.
        yield return Wait.Seconds(FoundSeconds);
        Duels.LoadNextLevel(_data.OpponentData);
    }

    private void ShowTime(int seconds)
    {
        TimerText.SetText("In Queue: {0}s", seconds);
        // Sets the bare word anew each second, so that the dots do not pile up. They run from none
        // to three: second 5 shows one.
        SearchingText.SetText("Searching");
        SearchingText.Text += new string('.', seconds % 4);
    }

    private void ShowOpponent(int seconds)
    {
        var spring = Theme.Style.Motion.Ease.Spring;
        PlaySound(AudioConstants.BattleModeMatchFoundAudioClipName);
        Tween.Alpha(Flash, FlashOpacity, FadeSeconds).Loop(2, yoyo: true);
        // The search stays active until it is invisible; switched off at once, it would vanish
        // without a fade.
        Tween.Alpha(SearchingEffect, 0, FadeSeconds).OnComplete(() => SearchingEffect.Node.SetActive(false));
        Tween.Alpha(Opponent.Group, 1, FadeSeconds);
        Tween.Alpha(OpponentRays, 1, SpringSeconds);
        Opponent.Node.Rect.Scale = 0.5f;
        Tween.Scale(Opponent.Node.Rect, 1, SpringSeconds, spring);
        // Grows and shrinks in 0.15 s each, ending together with the opponent's spring.
        Tween.Scale(Versus.Rect, 1.15f, SpringSeconds / 2).Loop(2, yoyo: true);
        var (profile, league) = _data.OpponentData;
        // Sends country code and league number as one value, such as PL_3, and the seconds
        // searched as another.
        Report(GameTrackingConstants.TRACK_OPPONENT_FOUND, $"{profile.CountryCode}_{(int)league}", $"{seconds}");
    }

    /// <summary>
    /// Without an AudioController the screen goes on in silence.
    /// </summary>
    private static void PlaySound(string name) => DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(name);

    private static void Report(string action, string g = "", string s = "") =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_VS_SCREEN, f: action, g: g, s: s);
}
