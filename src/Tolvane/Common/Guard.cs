namespace Tolvane.Common;

/// <summary>For calls whose failure must not stop the caller: it is reported, and the game goes on.</summary>
public static class Guard
{
    /// <returns>Whether the call went through.</returns>
    public static bool Run(Action call)
    {
        try
        {
            call();
            return true;
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            return false;
        }
    }

    /// <summary>A cancelled call is no failure: the scene or the game has ended, and with it the way of the caller.</summary>
    public static async Task Run(Func<Task> call)
    {
        try
        {
            await call();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Dudodu.LogException(exception);
        }
    }
}
