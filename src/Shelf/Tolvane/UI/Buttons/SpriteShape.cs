using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using SkiaSharp;

namespace Tolvane.UI.Buttons;

/// <summary>Lets the pointer through its node where a picture, stretched over the node, shows nothing.</summary>
public sealed class SpriteShape : Component, IHitFilter
{
    /// <summary>Columns and rows of the coarse picture that tells where something shows: fine enough for a finger.</summary>
    private const int Cells = 64;
    private const byte Faint = 16;

    private SKBitmap? _shape;

    /// <summary>Takes on the picture's shape; without a picture the present one stays.</summary>
    public void UpdateShapeToSprite(Sprite? sprite)
    {
        if (sprite == null)
            return;
        _shape?.Dispose();
        _shape = new SKBitmap(Cells, Cells);
        using var canvas = new SKCanvas(_shape);
        canvas.Clear(SKColors.Transparent);
        sprite.Draw(canvas, SKRect.Create(Cells, Cells), SKColors.White, 1);
    }

    public bool Catches(Vector2 point)
    {
        if (_shape == null)
            return true;
        if (!Node.Rect.TryWorldToLocal(point, out var local))
            return false;
        var (min, size) = Node.Rect.LocalBounds;
        var cell = (local - min) / size * Cells;
        return _shape.GetPixel(CellOf(cell.X), CellOf(Cells - cell.Y)).Alpha >= Faint;
    }

    protected override void OnDestroyed() => _shape?.Dispose();

    private static int CellOf(float place) => Math.Clamp((int)place, 0, Cells - 1);
}
