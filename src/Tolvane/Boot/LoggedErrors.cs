using Engine.Hosting;
using Engine.Running;
using Tolvane.Common;

namespace Tolvane.Boot;

/// <summary>Tells the logger what the stage reports, and passes it on to where it went before.</summary>
internal sealed class LoggedErrors(IErrorSink next) : IErrorSink
{
    public static void PlugIn(GameHost host)
    {
        if (host.Errors is not LoggedErrors)
            host.Errors = new LoggedErrors(host.Errors);
    }

    public void Report(Exception exception, object? source)
    {
        Dudodu.LogException(exception);
        next.Report(exception, source);
    }

    public void Log(string message)
    {
        Dudodu.Log(message);
        next.Log(message);
    }
}
