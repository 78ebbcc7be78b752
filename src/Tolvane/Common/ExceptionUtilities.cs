using System.Runtime.ExceptionServices;

namespace Tolvane.Common;

public static class ExceptionUtilities
{
    /// <summary>Gives an exception that is reported without being thrown the stack of the place that reports it.</summary>
    public static Exception SetStackTrace(Exception exception, string stackTrace) =>
        ExceptionDispatchInfo.SetRemoteStackTrace(exception, stackTrace);
}
