using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Services.Local;

/// <summary>Stands in for an outside service: what it would have been told goes to a log of its own, and to nobody.</summary>
/// <param name="name">Names the folder of the log.</param>
internal abstract class LocalService(string name)
{
    private RollingLog? _log;

    protected void Note(string what, object? details = null)
    {
        _log ??= new RollingLog(Path.Combine(DataFolders.Logs, name), "events");
        _log.Write(details == null ? what : $"{what} {JsonConvert.SerializeObject(details)}");
    }
}
