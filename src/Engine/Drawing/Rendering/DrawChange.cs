using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>What differs between two frames.</summary>
/// <param name="Area">One rectangle around every pixel that can have changed.</param>
/// <param name="Same">So many graphics from the back are the same in both.</param>
internal readonly record struct DrawChange(SKRectI Area, int Same)
{
    public static DrawChange Between(DrawList former, DrawList now)
    {
        var area = SKRectI.Empty;
        var same = CountSame(former, now);
        var furthest = same - 1;
        for (var i = same; i < now.Count; i++)
        {
            ref var item = ref now[i];
            var index = item.Graphic.Shown.Index;
            var known = index >= same && index < former.Count && former[index].Graphic == item.Graphic;
            item.IsNew = !known || item.PictureScale != former[index].PictureScale || item.Bounds != former[index].Bounds;
            // Drawn over something that it lay under before: looks the same, but not where they overlap.
            var moved = known && index < furthest;
            if (known)
                furthest = Math.Max(furthest, index);
            if (!known || moved || !item.LooksLike(former[index]))
                area = Join(area, item.Area);
            if (known && (moved || !item.LooksLike(former[index])))
                area = Join(area, former[index].Area);
            if (known)
                former[index].IsKept = true;
        }

        for (var i = same; i < former.Count; i++)
            if (!former[i].IsKept)
                area = Join(area, former[i].Area);
        for (var i = same; i < now.Count; i++)
            now[i].Graphic.Shown.Index = i;
        return new DrawChange(area, same);
    }

    private static int CountSame(DrawList former, DrawList now)
    {
        var shorter = Math.Min(former.Count, now.Count);
        for (var i = 0; i < shorter; i++)
            if (!now[i].LooksLike(former[i]))
                return i;

        return shorter;
    }

    private static SKRectI Join(SKRectI a, SKRectI b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRectI.Union(a, b);
}
