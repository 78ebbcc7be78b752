/*
 * Maps sequence names to statuses and stores only that map, under "seq". The class can be
 * enumerated, so without the JsonObject attribute Json.NET would write it as an array.
 */
using System.Collections;
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Sequences.Actions;

/// <summary>One status for each sequence that has ever begun.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class ActionSequencesDataObject : DataObject, IEnumerable<KeyValuePair<string, ActionExecutionStatus>>
{
    [JsonProperty("seq")]
    private readonly Dictionary<string, ActionExecutionStatus> _sequencesStatus = [];

    /// <summary>
    /// A live view: adding a name while walking it breaks the walk, so copy it first.
    /// </summary>
    public IReadOnlyCollection<string> Keys => _sequencesStatus.Keys;

    public ActionExecutionStatus this[string sequenceName]
    {
        // Reading an unknown name adds no entry; ContainsKey stays false.
        get => _sequencesStatus.GetValueOrDefault(sequenceName, ActionExecutionStatus.NOT_STARTED);
        set
        {
            _sequencesStatus[sequenceName] = value;
            DirtyBit = true;
        }
    }

    public bool ContainsKey(string sequenceName) => _sequencesStatus.ContainsKey(sequenceName);

    public IEnumerator<KeyValuePair<string, ActionExecutionStatus>> GetEnumerator() => _sequencesStatus.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
