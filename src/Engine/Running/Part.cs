namespace Engine.Running;

/// <summary>
/// A part of the running game, found by its type: who needs the clock names the clock, not the game that knows everybody.
/// </summary>
internal static class Part<T>
    where T : class
{
    public static T? Current { get; private set; }

    public static T Require() => Current ?? throw new InvalidOperationException($"No game is running that has a {typeof(T).Name}.");

    /// <summary>Takes the place of the one before it, until the game ends.</summary>
    public static T Set(T part)
    {
        if (Current == null)
            Parts.Forgetting += Forget;
        return Current = part;
    }

    private static void Forget() => Current = null;
}
