/*
 * Writes a number into a text and plays one motion to bring it in and another to take it out;
 * setting the score plays neither.
 */
using System.Globalization;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Localisation;

namespace Tolvane.Screens.Notices;

/// <summary>A score that comes and goes by the motion of its layout.</summary>
public sealed class AnimatingScoreHolderController : Component
{
    public required FeedbackPlayer ScoreHolderIn { get; init; }

    public required FeedbackPlayer ScoreHolderOut { get; init; }

    public required VelkoText ScoreText { get; init; }

    public void ShowScoreHolder() => ScoreHolderIn.Play();

    public void HideScoreHolder() => ScoreHolderOut.Play();

    /// <summary>
    /// The invariant culture keeps the digits and sign the same in every language.
    /// </summary>
    public void SetScore(int score) => ScoreText.Text = score.ToString(CultureInfo.InvariantCulture);
}
