using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Localisation;
using Tolvane.Tracking;

namespace Numora.Home;

/// <summary>The two play buttons. One of them can pulse, to show the player where to go on.</summary>
internal sealed class LevelModeButtonsParent : Component
{
    private HomeScreen _homeScreen = null!;
    private bool _isPulsating;

    public required VelkoText RelaxBtnText { get; init; }

    public required VelkoText ExpertBtnText { get; init; }

    /// <summary>Of both labels, unless a language needs more room.</summary>
    public required float TextSize { get; init; }

    public required FeedbackPlayer RelaxFeedbackPlayer { get; init; }

    public required FeedbackPlayer ExpertFeedbackPlayer { get; init; }

    /// <summary>The indexes count from 0, the labels from 1.</summary>
    public void Initialize(HomeScreen home, int relaxLevelIndex, int expertLevelIndex)
    {
        _homeScreen = home;
        RelaxBtnText.SetText("Relax Level {0}", relaxLevelIndex + 1);
        ExpertBtnText.SetText("Expert Level {0}", expertLevelIndex + 1);
    }

    /// <summary>For the present shape of the window.</summary>
    public void ShareTextSize() => Texts.ShareSize([RelaxBtnText, ExpertBtnText], TextSize);

    public void OnRelaxBtnClicked()
    {
        _homeScreen.RelaxLevelButtonClicked();
        ReportPulse(GameTrackingConstants.TRACK_RELAX, TrackingConstants.TRACK_CLICK);
    }

    public void OnExpertBtnClicked()
    {
        _homeScreen.ExpertLevelButtonClicked();
        ReportPulse(GameTrackingConstants.TRACK_EXPERT, TrackingConstants.TRACK_CLICK);
    }

    public void PulsateButton(LevelMode levelMode)
    {
        _isPulsating = true;
        var isRelax = levelMode == LevelMode.Relax;
        (isRelax ? RelaxFeedbackPlayer : ExpertFeedbackPlayer).Play();
        ReportPulse(isRelax ? GameTrackingConstants.TRACK_RELAX : GameTrackingConstants.TRACK_EXPERT, TrackingConstants.TRACK_VIEW);
    }

    private void ReportPulse(string mode, string action)
    {
        if (_isPulsating)
            DialogTrack.AddPlain(mode, GameTrackingConstants.TRACK_PULSATE, action);
    }
}
