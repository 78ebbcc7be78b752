using Tolvane.Common;

namespace Tolvane.Services;

/// <summary>An outside service that fails is reported; the game goes on.</summary>
internal static class Guard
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
