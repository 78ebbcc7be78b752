namespace Tolvane.Common;

/// <summary>For calls whose failure must not stop the caller: it is reported, and the game goes on.</summary>
public static class Guard
{
    public static void Run(Action call)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }
}
