using Engine.Motion;
using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Daily;

/// <summary>Joins the rungs of the day, green as far as the player has come; a frame slides to the row that comes next.</summary>
internal sealed class RewardLine : Component
{
    private const float Seconds = 0.25f;

    private int? _shown;

    public required Node Done { get; init; }

    /// <summary>Around the current row.</summary>
    public required PartView Frame { get; init; }

    public required float FirstRow { get; init; }

    public required float Step { get; init; }

    public required int Rungs { get; init; }

    /// <param name="current">From 0; -1 while the ladder is locked.</param>
    public void Show(int current)
    {
        var isOnLadder = current >= 0 && current < Rungs;
        Frame.Node.SetActive(isOnLadder);
        Done.SetActive(current > 0);
        var length = Math.Clamp(current, 0, Rungs - 1) * Step;
        var seconds = _shown is >= 0 && _shown < current ? Seconds : 0;
        _shown = current;
        Tween.Size(Done.Rect, Done.Rect.SizeDelta with { Y = length }, seconds);
        if (isOnLadder)
            Tween.AnchoredY(Frame.Node.Rect, -FirstRow - current * Step, seconds);
    }
}
