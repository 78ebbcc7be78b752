using System.Numerics;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;

namespace Numora.Board;

internal sealed partial class DraggableTileView
{
    public const string StartAnimPosition = "StartAnimPosition";
    public const string EndAnimPositionX = "EndAnimPositionX";
    public const string EndAnimPositionY = "EndAnimPositionY";

    private Movement? _move;

    /// <summary>On the way to a cell, which takes it on arrival.</summary>
    public bool IsArriving { get; set; }

    public bool IsHintFlying => HintPowerUpAnimPlayer is { IsPlaying: true };

    /// <param name="target">On the stage.</param>
    /// <param name="withAnimation">Otherwise it is there at once.</param>
    /// <param name="onComplete">Runs on arrival.</param>
    public void MoveToPosition(Vector3 target, bool withAnimation, Action? onComplete = null)
    {
        StopMove();
        if (!withAnimation)
        {
            Node.Rect.Position = target;
            onComplete?.Invoke();
            return;
        }

        var motion = Theme.Style.Motion;
        _move = Tween.Position(Node.Rect, target, motion.TileReflow, motion.Ease.Out);
        if (onComplete != null)
            _move.OnComplete(onComplete);
    }

    public void FinishMove()
    {
        if (IsHintFlying)
            HintPowerUpAnimPlayer?.SkipToEnd();
        _move?.Complete();
    }

    /// <summary>Flies by way of a point, each axis with its own course.</summary>
    public void AnimateToPositionHintPowerUp(Vector3 intermediate, Vector3 target, Action onComplete)
    {
        StopMove();
        if (HintPowerUpAnimPlayer is not { } flight)
        {
            MoveToPosition(target, true, onComplete);
            return;
        }

        if (flight.Step<PositionStep>(StartAnimPosition) is { } start)
            start.Destination = intermediate with { Z = 0 };
        if (flight.Step<PositionStep>(EndAnimPositionX) is { X: { } x })
            (x.RemapZero, x.RemapOne) = (intermediate.X, target.X);
        if (flight.Step<PositionStep>(EndAnimPositionY) is { Y: { } y })
            (y.RemapZero, y.RemapOne) = (intermediate.Y, target.Y);
        flight.Completed += () =>
        {
            flight.RemoveCompletionListeners();
            onComplete();
        };
        flight.Play();
    }

    /// <param name="delay">Seconds.</param>
    public void AnimateOnStart(float delay)
    {
        if (LoadAnimPlayer is not { } start)
            return;

        if (start.Step<GroupAlphaStep>() is { } fade)
        {
            start.Initialize();
            fade.Group.Alpha = 0;
        }

        start.InitialDelay = delay;
        start.Play();
    }

    /// <summary>Takes its place among the rack's tiles, which make room.</summary>
    public void ReturnToRack()
    {
        if (_rackController is not { } rack || DraggableTile is not { } tile)
            return;

        rack.TryAddDraggableTile(tile);
        TakeRackSize(rack.TileSize);
        Node.SetLast();
        MoveToPosition(rack.GetDraggableTilePosition(tile), withAnimation: true);
        rack.OnTileMovedIn(tile);
        OnMovedBackToRack();
    }

    /// <summary>Moves the picture to another layer without moving it on the screen.</summary>
    public void FlyAbove() => Node.SetParent(_draggableTileContainer ?? Node.Parent, keepWorld: true);

    /// <param name="size">Side of the tile's place, in canvas units.</param>
    public void SetSize(float size)
    {
        Node.Rect.SizeDelta = new Vector2(size, size);
        ToggleHighlight(IsHeld);
        AdjustFontSize();
    }

    /// <summary>A tile from a small cell grows on its way home.</summary>
    public void TakeRackSize(float size)
    {
        var shown = ShownSize;
        SetSize(size);
        if (UiParent is not { } face || shown == size)
            return;

        var motion = Theme.Style.Motion;
        face.Rect.Scale = shown / size;
        Tween.Scale(face.Rect, 1, motion.TileReflow, motion.Ease.Out);
    }

    private void AdjustFontSize() =>
        SetContentTextSize(Node.Rect.Width * CellFontSizeManager.ShareOf(CellFontSizeType.DraggableTile, _cellFontSizeManager));

    private void StopMove()
    {
        _move?.Stop();
        _move = null;
    }
}
