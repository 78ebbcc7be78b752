using Engine.Hosting;
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Notifications;

/// <summary>
/// The system's numbers of what was scheduled when the player last left, so that a later start can still take it back.
/// They belong to this machine, not to the saved game.
/// </summary>
internal sealed class NotificationIds
{
    private const string FileName = "notifications.json";

    private Dictionary<string, int> _former = Read();
    private Dictionary<string, int> _current = [];

    private static string FilePath => Path.Combine(GameHost.Require().DataFolder, FileName);

    public IEnumerable<int> Former => _former.Values;

    /// <summary>-1 for none.</summary>
    public int FindFormer(string key) => _former.GetValueOrDefault(key, -1);

    public void Add(string key, int id) => _current[key] = id;

    /// <summary>The new numbers take the place of the former ones.</summary>
    public void Save()
    {
        (_former, _current) = (_current, []);
        SafeFile.WriteAllText(FilePath, JsonConvert.SerializeObject(_former));
    }

    private static Dictionary<string, int> Read()
    {
        try
        {
            return File.Exists(FilePath) ? JsonConvert.DeserializeObject<Dictionary<string, int>>(File.ReadAllText(FilePath)) ?? [] : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Dudodu.LogException(exception);
            return [];
        }
    }
}
