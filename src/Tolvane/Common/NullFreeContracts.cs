/*
 * Adds a callback to the contract of each list and map type, which Json.NET runs once such an
 * object is filled; it then takes the nulls out in place.
 */
using System.Collections;
using Newtonsoft.Json.Serialization;

namespace Tolvane.Common;

/// <summary>A null in a list or a map is left out, as it is everywhere else: nobody who goes through one expects it.</summary>
internal sealed class NullFreeContracts : DefaultContractResolver
{
    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        var contract = base.CreateArrayContract(objectType);
        contract.OnDeserializedCallbacks.Add((list, _) => LeaveOutNulls(list as IList));
        return contract;
    }

    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
    {
        var contract = base.CreateDictionaryContract(objectType);
        contract.OnDeserializedCallbacks.Add((map, _) => LeaveOutNulls(map as IDictionary));
        return contract;
    }

    private static void LeaveOutNulls(IList? list)
    {
        // Leaves early for a collection that is no IList, which arrives here as null, and for one
        // without nulls.
        if (list?.Contains(null) != true)
            return;

        // The copy must be complete before Clear empties its source; order is kept, so [1, null,
        // 2] becomes [1, 2].
        var present = list.Cast<object?>().Where(item => item != null).ToList();
        list.Clear();
        present.ForEach(item => list.Add(item));
    }

    private static void LeaveOutNulls(IDictionary? map)
    {
        // ToList finishes the search first, since removing while the keys are enumerated could
        // throw.
        foreach (var key in map?.Keys.Cast<object>().Where(key => map[key] == null).ToList() ?? [])
            map!.Remove(key);
    }
}
