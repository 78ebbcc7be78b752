/*
 * Shows score, right and wrong answers of a finished run and lets the player go on once the
 * entrance has played. Initialize takes the numbers and locks the button, PostShow starts the
 * entrance that counts the score up, and its end unlocks the button. Initialize has to run first,
 * because PostShow and the tracking read the data it stores.
 */
using System.Globalization;
using Engine.Drawing.Particles;
using Engine.Motion.Feedbacks;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.BonusPuzzle.Popups;

/// <summary>What the run has brought.</summary>
internal sealed class BonusPuzzleGameOverPopup : QuorrelPopup
{
    private BonusPuzzleGameOverData _gameData = null!;

    public VelkoText GameScore { get; set; } = null!;

    public VelkoText CorrectAnswer { get; set; } = null!;

    public VelkoText WrongAnswer { get; set; } = null!;

    public VelkoButton GameOverScreenButton { get; set; } = null!;

    /// <summary>The button answers when it has ended.</summary>
    public FeedbackPlayer Entrance { get; set; } = null!;

    public ParticleEmitter Confetti { get; set; } = null!;

    /// <summary>
    /// Score, right and wrong in this order: 30 points with 9 right and 2 wrong give "30_9_2".
    /// </summary>
    private string TrackG => $"{_gameData.Score}_{_gameData.CorrectAnswer}_{_gameData.WrongAnswer}";

    public override void Initialize(ZumScreenData? data)
    {
        // Missing data, or data of another type, counts as a run of zeros, so the field is set
        // from here on.
        _gameData = data as BonusPuzzleGameOverData ?? new BonusPuzzleGameOverData(0, 0, 0);
        // Starts at zero because the entrance counts up to the score; the other two are written at
        // once.
        GameScore.Text = "0";
        CorrectAnswer.Text = Digits(_gameData.CorrectAnswer);
        WrongAnswer.Text = Digits(_gameData.WrongAnswer);
        GameOverScreenButton.Interactable = false;
    }

    public override void PostShow()
    {
        SendTracking("", BonusPuzzleTrack.View);
        // Has to be set before Play. The layout must have given the entrance a CountStep, or this
        // fails.
        Entrance.Step<CountStep>()!.To = _gameData.Score;
        // Without this a second showing would add another listener to the same player.
        Entrance.RemoveCompletionListeners();
        Entrance.Completed += () => GameOverScreenButton.Interactable = true;
        Entrance.Play();
    }

    /// <summary>Halfway through the entrance.</summary>
    public void Celebrate()
    {
        // Called by a step of the entrance; a run without a right answer gets neither confetti nor
        // sound.
        if (_gameData.CorrectAnswer == 0)
            return;

        Confetti.Play();
        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.ConfettiAudioClipName);
    }

    public void OnContinue()
    {
        // A second press while the popup closes would be tracked twice.
        if (IsClosing)
            return;

        SendTracking("play", BonusPuzzleTrack.Continue);
        Close();
    }

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void SendTracking(string c, string action) => Track.AddTracking(
        TrackingConstants.TRACK_DIALOG, DependencyProvider.Get<BonusPuzzleHandler>().GetTrackP(), c, BonusPuzzleTrack.GameOver, action, TrackG);
}

/// <param name="score">Points of the run.</param>
/// <param name="correctAnswer">How many were right.</param>
/// <param name="wrongAnswer">How many were not.</param>
internal sealed class BonusPuzzleGameOverData(int score, int correctAnswer, int wrongAnswer) : ZumScreenData
{
    public int Score { get; } = score;

    public int CorrectAnswer { get; } = correctAnswer;

    public int WrongAnswer { get; } = wrongAnswer;
}
