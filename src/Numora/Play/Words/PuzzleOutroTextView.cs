using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Numora.Play.Words;

/// <summary>The word above a solved board, with sparkles that run along with its letters.</summary>
internal sealed class PuzzleOutroTextView : Component
{
    private const float HoldDuration = 0.5f;
    private const float FadeOutDuration = 0.2f;

    public required VelkoText OutroText { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>Makes room for long words, and comes back after them.</summary>
    public required CanvasGroup Neighbour { get; init; }

    public required ParticleEmitter Particles { get; init; }

    /// <summary>For a wide window. The tray's height is the level's.</summary>
    public required Action<Rect2D, float> PlaceInTray { get; init; }

    /// <summary>Ends when the last word has faded.</summary>
    public Task Gone { get; private set; } = Task.CompletedTask;

    /// <summary>Answers what lasts until the word stands. It fades by itself.</summary>
    public Movement ShowOutroText(string text)
    {
        CanvasGroup.Alpha = 1;
        Node.Rect.Wide(PlaceInTray);
        Node.SetActive(true);
        OutroText.SetText(text);
        var duration = LetterReveal.GetDuration(OutroText.Text);
        Write(0, duration);
        DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(AudioConstants.LevelOutroTextAudioClipName, 0.8f);
        Particles.Play();
        Gone = new Sequence(this)
            .Chain(Tween.Run(this, duration, share => Write(share, duration), Ease.Linear))
            .Group(Tween.Alpha(Neighbour, 0, FadeOutDuration))
            .Call(Particles.Stop)
            .Wait(HoldDuration)
            .Chain(Tween.Alpha(CanvasGroup, 0, FadeOutDuration))
            .Group(Tween.Alpha(Neighbour, 1, FadeOutDuration))
            .Call(() => Node.SetActive(false))
            .AsTask();
        return Tween.Wait(this, duration);
    }

    private void Write(float share, float duration)
    {
        LetterReveal.Show(OutroText, share * duration);
        Particles.ShapePosition = Particles.ShapePosition with { X = OutroText.PreferredSize().X * (share - 0.5f) };
    }
}
