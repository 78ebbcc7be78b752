namespace Engine.Scene;

/// <summary>The second place of a part, said at the end of the line that makes it.</summary>
public static class WidePlacing
{
    /// <inheritdoc cref="Rect2D.Wide(float, float)"/>
    public static T Wide<T>(this T part, float x, float y)
        where T : Component
    {
        part.Node.Rect.Wide(x, y);
        return part;
    }

    /// <inheritdoc cref="Rect2D.Wide(float, float, float, float)"/>
    public static T Wide<T>(this T part, float x, float y, float width, float height)
        where T : Component
    {
        part.Node.Rect.Wide(x, y, width, height);
        return part;
    }

    /// <inheritdoc cref="Rect2D.Wide(Action{Rect2D, float})"/>
    public static T Wide<T>(this T part, Action<Rect2D, float> place)
        where T : Component
    {
        part.Node.Rect.Wide(place);
        return part;
    }

    /// <inheritdoc cref="Rect2D.WideLeft"/>
    public static T WideLeft<T>(this T part, float x, float y)
        where T : Component
    {
        part.Node.Rect.WideLeft(x, y);
        return part;
    }

    /// <inheritdoc cref="Rect2D.WideRight"/>
    public static T WideRight<T>(this T part, float x, float y)
        where T : Component
    {
        part.Node.Rect.WideRight(x, y);
        return part;
    }
}
