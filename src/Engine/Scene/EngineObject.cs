namespace Engine.Scene;

/// <summary>
/// Base of nodes and components. A destroyed object keeps its own fields readable, but takes no further part in the
/// scene; callers test it with <see cref="EngineObjectExtensions.Alive"/>. Changing a destroyed node does nothing and is
/// reported.
/// </summary>
public abstract class EngineObject
{
    public bool IsDestroyed { get; internal set; }
}

public static class EngineObjectExtensions
{
    /// <summary>True when the object exists and was not destroyed.</summary>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this EngineObject? target) =>
        target is { IsDestroyed: false };

    /// <summary>Takes the component's node away; nothing happens where there is none any more.</summary>
    public static void DestroyNode(this Component? component)
    {
        if (component.Alive())
            component.Node.Destroy();
    }
}
