namespace Engine.Running;

/// <summary>All parts of the running game together.</summary>
internal static class Parts
{
    public static event Action? Forgetting;

    /// <summary>The game has ended.</summary>
    public static void Forget()
    {
        Forgetting?.Invoke();
        Forgetting = null;
    }
}
