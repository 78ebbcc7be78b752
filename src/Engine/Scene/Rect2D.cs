using System.Numerics;

namespace Engine.Scene;

public enum Axis
{
    Horizontal = 0,
    Vertical = 1,
}

/// <summary>
/// Where a node lies. With parent size P and parent pivot pp: size = (AnchorMax - AnchorMin) * P + SizeDelta, and the
/// own pivot stands at P * (AnchorMin + (AnchorMax - AnchorMin) * Pivot - pp) + AnchoredPosition in the parent's space.
/// Lengths are canvas units; x runs right and y runs up; a node's local space has its origin at its pivot.
/// Reading a size or a place runs the layout that it depends on first.
/// </summary>
public sealed partial class Rect2D(Node node)
{
    private Vector2 _anchorMin = new(0.5f, 0.5f);
    private Vector2 _anchorMax = new(0.5f, 0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100, 100);
    private float _depth;

    public Node Node => node;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value, resizes: true);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value, resizes: true);
    }

    public Vector2 Pivot { get; set => Set(ref field, value, resizes: true); } = new(0.5f, 0.5f);

    public Vector2 AnchoredPosition
    {
        get
        {
            LayoutManager.Resolve(node);
            return _anchoredPosition;
        }
        set => Set(ref _anchoredPosition, value, resizes: false);
    }

    /// <summary>The size beyond what the anchors span.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            LayoutManager.Resolve(node);
            return _sizeDelta;
        }
        set => Set(ref _sizeDelta, value, resizes: true);
    }

    /// <summary>Distance of the lower left corner from the lower left anchor; setting it keeps the other corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - _sizeDelta * Pivot;
        set
        {
            var max = OffsetMax;
            SizeDelta = max - value;
            AnchoredPosition = value + _sizeDelta * Pivot;
        }
    }

    /// <summary>Distance of the upper right corner from the upper right anchor; setting it keeps the other corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + _sizeDelta * (Vector2.One - Pivot);
        set
        {
            var min = OffsetMin;
            SizeDelta = value - min;
            AnchoredPosition = min + _sizeDelta * Pivot;
        }
    }

    /// <summary>Turn about the pivot in degrees, counter-clockwise.</summary>
    public float RotationZ
    {
        get;
        set
        {
            Require(float.IsFinite(value));
            if (field == value || node.RefusesChange())
                return;

            field = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get;
        set
        {
            Require(float.IsFinite(value.X) && float.IsFinite(value.Y));
            if (field == value || node.RefusesChange())
                return;

            field = value;
            Moved();
        }
    } = Vector3.One;

    /// <summary>One scale for both directions.</summary>
    public float Scale
    {
        get => LocalScale.X;
        set => LocalScale = new Vector3(value, value, 1);
    }

    public Vector2 Size
    {
        get
        {
            LayoutManager.Resolve(node);
            return CurrentSize;
        }
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The pivot's place in the parent's local space.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            LayoutManager.Resolve(node);
            return new Vector3(CurrentPlace, _depth);
        }
        set
        {
            LayoutManager.Resolve(node);
            _depth = value.Z;
            AnchoredPosition = value.AsVector2() - AnchorPoint - (Second?.Shift ?? Vector2.Zero);
        }
    }

    /// <summary>The pivot's place on the stage; the same on every canvas.</summary>
    public Vector3 Position
    {
        get
        {
            LayoutManager.Resolve(node);
            var world = CurrentWorld;
            return new Vector3(world.M31, world.M32, _depth);
        }
        set
        {
            LayoutManager.Resolve(node);
            var parent = node.Parent?.Rect.CurrentWorld ?? Matrix3x2.Identity;
            var local = Matrix3x2.Invert(parent, out var back)
                ? Vector2.Transform(value.AsVector2(), back)
                : Vector2.Zero;
            LocalPosition = new Vector3(local, value.Z);
        }
    }

    private void Set(ref Vector2 field, Vector2 value, bool resizes)
    {
        Require(float.IsFinite(value.X) && float.IsFinite(value.Y));
        if (field == value || node.RefusesChange())
            return;

        field = value;
        if (resizes)
            Resized();
        else
            Moved();
    }

    private void Require(bool finite)
    {
        if (!finite)
            throw new ArgumentOutOfRangeException(nameof(node), $"'{node.Path}' cannot be placed at a value that is no number.");
    }
}
