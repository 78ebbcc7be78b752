using System.Numerics;
using Engine.Hosting;
using Engine.Motion;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Board;

/// <summary>
/// The tile in the player's hand. It stands at its place in the frame of each pointer event; only the way it was away
/// from there when it was taken melts off. It leans against the direction in which it is carried.
/// </summary>
internal sealed partial class DraggableTileView
{
    /// <summary>How high a tile floats above a finger, as a share of the canvas.</summary>
    private const float AboveFinger = 0.1f;
    private const float AboveMouse = 14;

    /// <summary>Degrees for a speed of one canvas unit a second, at most <see cref="MostLean"/>.</summary>
    private const float LeanForSpeed = 0.006f;
    private const float MostLean = 9;
    private const float HoveredScale = 1.04f;

    /// <summary>Share of the way to the wanted lean in a second, for small times.</summary>
    private const float LeanQuickness = 14;

    private Hand _hand;
    private Vector2 _grip;
    private Vector2 _slack;
    private Vector2 _lastPlace;
    private float _heldFor;

    public bool IsHeld { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Lean => UiParent?.Rect.RotationZ ?? 0;

    /// <summary>As the player sees it, lifted or not.</summary>
    public float ShownSize => Node.Rect.Width * (UiParent?.Rect.LocalScale.X ?? 1);

    private PartView? Face => UiParent?.Get<PartView>();

    private Vector2 Place => new(Node.Rect.Position.X, Node.Rect.Position.Y);

    /// <summary>Lifts the tile off its place, into the hand.</summary>
    public void PlayOffsetFeedback()
    {
        if (_hand.Position == null)
            _hand = Hand.First;
        if (_hand.Position is not { } pointer)
            return;

        StopMove();
        var place = Place;
        _grip = _hand.IsMouse
            ? place - pointer + new Vector2(0, AboveMouse)
            : new Vector2(0, GameHost.Require().Stage.Size.Y * AboveFinger);
        _slack = place - pointer - _grip;
        _lastPlace = place;
        _heldFor = 0;
        IsHeld = true;
        ShowLifted(true);
    }

    /// <summary>Runs at each drag event: the tile stands where the hand is.</summary>
    public void ExecuteOnPointerDrag()
    {
        if (!IsDragging)
            BeginDrag();
        FollowMousePosition();
    }

    public void FollowMousePosition()
    {
        if (_hand.Position is not { } pointer)
            return;

        var rest = 1 - Ease.OutCubic.At(Math.Min(1, _heldFor / Theme.Style.Motion.TileLift));
        Node.Rect.Position = new Vector3(pointer + _grip + _slack * rest, 0);
    }

    /// <summary>Leaves the hand. Where the tile goes is up to the move.</summary>
    public void LetGo()
    {
        IsDragging = false;
        if (!IsHeld)
            return;

        IsHeld = false;
        ShowLifted(false);
    }

    /// <summary>The ring around the tile that is meant or held.</summary>
    public void ToggleHighlight(bool isOn)
    {
        if (Face is { } face)
            face.Part = Parts.Tile(Node.Rect.Width, isOn);
    }

    protected override double NextUpdate => double.PositiveInfinity;

    protected override void OnUpdate()
    {
        if (!IsHeld)
            return;

        var seconds = GameHost.Require().Clock.Delta;
        _heldFor += seconds;
        FollowMousePosition();
        Swing(seconds);
    }

    /// <summary>A tile that can be taken comes a little towards the mouse.</summary>
    private void ShowHovered(bool isHovered)
    {
        if (UiParent is { } face && _allowInput && !IsHeld)
            Tween.Scale(face.Rect, isHovered ? HoveredScale : 1, Theme.Style.Motion.Hover, Theme.Style.Motion.Ease.Out);
    }

    private void BeginDrag()
    {
        IsDragging = true;
        ToggleFace(true);
        Node.SetParent(_draggableTileContainer ?? Node.Parent, keepWorld: true);
        if (!IsInRack)
            DetachFromCell(ActionMetaData.GetActionMetaData(ActionSource.UserInput, ActionType.Dragged));
        if (!IsHeld)
            PlayOffsetFeedback();
    }

    private void Swing(float seconds)
    {
        if (UiParent is not { } face || seconds <= 0)
            return;

        var place = Place;
        var wanted = Math.Clamp((_lastPlace.X - place.X) / seconds * LeanForSpeed, -MostLean, MostLean);
        _lastPlace = place;
        var lean = float.Lerp(Lean, wanted, 1 - MathF.Exp(-LeanQuickness * seconds));
        face.Rect.RotationZ = Math.Abs(lean) < 0.05f ? 0 : lean;
    }

    private void ShowLifted(bool isLifted)
    {
        ToggleHighlight(isLifted);
        if (UiParent is not { } face)
            return;

        var motion = Theme.Style.Motion;
        if (isLifted)
        {
            Tween.Scale(face.Rect, Theme.Style.Tile.LiftedScale, motion.TileLift, motion.Ease.Out);
            return;
        }

        Tween.Scale(face.Rect, 1, motion.TileDrop, motion.Ease.Spring);
        Tween.Rotation(face.Rect, 0, motion.TileDrop, motion.Ease.Spring);
    }
}
