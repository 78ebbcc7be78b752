using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Core;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>One part of the equation on the board. It is used again for the next equation.</summary>
internal abstract class EquationBlock : Component, IDisposable
{
    /// <summary>Blocks are built at this size and scaled to the room that there is.</summary>
    public const float Size = 170;

    private const float FadeSeconds = 0.25f;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    public required CanvasGroup CanvasGroup { get; init; }

    /// <param name="delay">Seconds.</param>
    public void PlayFadeInAnimation(float delay)
    {
        Tween.StopAll(CanvasGroup);
        CanvasGroup.Alpha = 0;
        Tween.Alpha(CanvasGroup, 1, FadeSeconds, Ease.OutQuad, delay);
    }

    public void Dispose()
    {
        StopListening();
        GC.SuppressFinalize(this);
    }

    /// <summary>However often the block is used, it hears an answer once.</summary>
    protected void Listen()
    {
        StopListening();
        _signalBus.Register<BonusPuzzleOptionClickedSignal>(OnOptionClicked);
    }

    protected override void OnDestroyed() => StopListening();

    protected virtual void OnOptionClicked(BonusPuzzleOptionClickedSignal signal)
    {
    }

    private void StopListening() => _signalBus.Unregister<BonusPuzzleOptionClickedSignal>(OnOptionClicked);
}
