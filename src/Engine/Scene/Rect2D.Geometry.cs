using System.Numerics;
using Engine.Running;

namespace Engine.Scene;

/// <summary>Sizes and places as they follow from the anchors, kept until something above or in here changes.</summary>
public sealed partial class Rect2D
{
    private Vector2 _size;
    private Vector2 _toldSize;
    private Matrix3x2 _world;
    private bool _sizeValid;
    private bool _worldValid;

    /// <summary>Size as it stands, without running a pending layout.</summary>
    internal Vector2 CurrentSize
    {
        get
        {
            if (_sizeValid)
                return _size;

            _size = (_anchorMax - _anchorMin) * (node.Parent?.Rect.CurrentSize ?? Vector2.Zero) + _sizeDelta + SecondGrowth;
            _sizeValid = true;
            return _size;
        }
    }

    /// <summary>From the local space (origin at the pivot, y up) to the stage.</summary>
    internal Matrix3x2 CurrentWorld
    {
        get
        {
            if (_worldValid)
                return _world;

            _world = LocalMatrix * (node.Parent?.Rect.CurrentWorld ?? Matrix3x2.Identity);
            _worldValid = true;
            return _world;
        }
    }

    /// <summary>The rectangle in local space: x and y of the lower left corner, width and height.</summary>
    public (Vector2 Min, Vector2 Size) LocalBounds => (-Pivot * Size, CurrentSize);

    /// <summary>Turns a point of the local space (origin at the pivot) into one of the stage.</summary>
    public Vector3 LocalToWorld(Vector3 point)
    {
        LayoutManager.Resolve(node);
        return new Vector3(Vector2.Transform(point.AsVector2(), CurrentWorld), point.Z);
    }

    /// <summary>Answers false where the node is scaled to nothing: no point lies in it.</summary>
    public bool TryWorldToLocal(Vector2 point, out Vector2 local)
    {
        LayoutManager.Resolve(node);
        var visible = Matrix3x2.Invert(CurrentWorld, out var back);
        local = visible ? Vector2.Transform(point, back) : default;
        return visible;
    }

    public bool Contains(Vector2 worldPoint)
    {
        if (!TryWorldToLocal(worldPoint, out var local))
            return false;

        var (min, size) = LocalBounds;
        return local.X >= min.X && local.Y >= min.Y && local.X <= min.X + size.X && local.Y <= min.Y + size.Y;
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (min, size) = LocalBounds;
        corners[0] = LocalToWorld(new Vector3(min.X, min.Y, 0));
        corners[1] = LocalToWorld(new Vector3(min.X, min.Y + size.Y, 0));
        corners[2] = LocalToWorld(new Vector3(min.X + size.X, min.Y + size.Y, 0));
        corners[3] = LocalToWorld(new Vector3(min.X + size.X, min.Y, 0));
    }

    /// <summary>The middle of the rectangle on the stage, wherever the pivot is.</summary>
    public Vector3 WorldCentre
    {
        get
        {
            var (min, size) = LocalBounds;
            return LocalToWorld(new Vector3(min + size / 2, 0));
        }
    }

    internal void ParentChanged() => Resized();

    internal (Matrix3x2 World, float Depth) CaptureWorld()
    {
        LayoutManager.Resolve(node);
        return (CurrentWorld, _depth);
    }

    /// <summary>Takes up the captured place, turn and scale under the new parent.</summary>
    internal void RestoreWorld((Matrix3x2 World, float Depth) captured)
    {
        LayoutManager.Resolve(node);
        if (!Matrix3x2.Invert(node.Parent!.Rect.CurrentWorld, out var back))
            return;

        var local = captured.World * back;
        var width = new Vector2(local.M11, local.M12).Length();
        var height = new Vector2(local.M21, local.M22).Length();
        var own = Second?.Scale ?? 1;
        LocalScale = new Vector3(width / own, (local.GetDeterminant() < 0 ? -height : height) / own, LocalScale.Z);
        RotationZ = float.RadiansToDegrees(MathF.Atan2(local.M12, local.M11));
        LocalPosition = new Vector3(local.M31, local.M32, captured.Depth);
    }

    /// <summary>True once for each real change of the size, since the last call.</summary>
    internal bool TakeSizeChange()
    {
        if (IsClose(CurrentSize.X, _toldSize.X) && IsClose(CurrentSize.Y, _toldSize.Y))
            return false;

        _toldSize = CurrentSize;
        return true;
    }

    private Vector2 ParentSize => node.Parent?.Rect.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (node.Parent?.Rect is not { } parent)
                return Vector2.Zero;

            return parent.CurrentSize * (_anchorMin + (_anchorMax - _anchorMin) * Pivot - parent.Pivot);
        }
    }

    private Vector2 CurrentPlace => AnchorPoint + _anchoredPosition + (Second?.Shift ?? Vector2.Zero);

    private Matrix3x2 LocalMatrix
    {
        get
        {
            var scale = LocalScale.AsVector2() * (Second?.Scale ?? 1);
            var matrix = RotationZ == 0
                ? Matrix3x2.CreateScale(scale)
                : Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(float.DegreesToRadians(RotationZ));
            matrix.Translation = CurrentPlace;
            return matrix;
        }
    }

    private void Resized()
    {
        ForgetSize();
        LayoutManager.Resized(node);
        Part<Stage>.Current?.RequestDraw();
    }

    private void Moved()
    {
        ForgetWorld();
        Part<Stage>.Current?.RequestDraw();
    }

    // A valid rectangle has valid parents, so an invalid one needs no second walk.
    private void ForgetSize()
    {
        if (!_sizeValid && !_worldValid)
            return;

        _sizeValid = _worldValid = false;
        foreach (var child in (List<Node>)node.Children)
            child.Rect.ParentResized();
    }

    private void ParentResized()
    {
        if (_anchorMin == _anchorMax && _wide == null)
        {
            ForgetWorld();
            return;
        }

        ForgetSize();
        LayoutManager.Resized(node);
    }

    private void ForgetWorld()
    {
        if (!_worldValid)
            return;

        _worldValid = false;
        foreach (var child in (List<Node>)node.Children)
            child.Rect.ForgetWorld();
    }
}
