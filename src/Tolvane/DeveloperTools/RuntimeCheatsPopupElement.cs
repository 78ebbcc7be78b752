/*
 * Shows one entry as rows of text and builds a RemoteConfigObject from them again. Initialize
 * makes a row each for the variant, the version and the parameters, and listens to their Changed
 * events to keep the mark and the reset button current. GetData reads the rows back and throws at
 * the first value that does not fit, so the popup stores nothing from a partly wrong form. The
 * fetched entry is the measure for changes, for resetting and for the form a parameter must have.
 */
using System.Globalization;
using Engine.Scene;
using Tolvane.Config.Remote;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Tolvane.DeveloperTools;

/// <summary>One entry of the remote configuration, open for changes.</summary>
public sealed class RuntimeCheatsPopupElement : Component
{
    private readonly List<RuntimeCheatsKeyValue> _keyValues = [];
    private RemoteConfigObject _fetched = null!;
    private RuntimeCheatsKeyValue _variant = null!;
    private RuntimeCheatsKeyValue _version = null!;

    public required VelkoText RuntimeKeyText { get; init; }

    public required VelkoButton ResetButton { get; init; }

    public required Template<RuntimeCheatsKeyValue> KeyValueTemplate { get; init; }

    /// <summary>Shows whether the entry differs from the fetched one.</summary>
    public required Action<bool> Mark { get; init; }

    public string Key => RuntimeKeyText.Text;

    public bool HasChanges => Rows.Any(row => row.HasChanges);

    /// <summary>
    /// Variant and version stay out of _keyValues because GetData writes them to properties of
    /// their own, not to Parameters. The two Prepend calls put the variant first, then the version,
    /// then the parameters.
    /// </summary>
    private IEnumerable<RuntimeCheatsKeyValue> Rows => _keyValues.Prepend(_version).Prepend(_variant);

    /// <param name="key">The entry's.</param>
    /// <param name="data">With the overrides of this device.</param>
    /// <param name="fetched">Without them.</param>
    public void Initialize(string key, RemoteConfigObject data, RemoteConfigObject fetched)
    {
        (RuntimeKeyText.Text, _fetched) = (key, fetched);
        _variant = AddRow("Variant", data.Variant, fetched.Variant);
        _version = AddRow("Version", data.Version, fetched.Version);
        // ContainsKey tells a parameter fetched as null from one that was not fetched at all. The
        // latter gets no fetched text, so its row does not count as changed.
        foreach (var (name, value) in data.Parameters)
            _keyValues.Add(AddRow(name, value, fetched.Parameters.GetValueOrDefault(name), fetched.Parameters.ContainsKey(name)));
        // Subscribed only once all rows exist, because a row raises Changed when it is initialised
        // and ShowChanges walks through Rows. The call at the end makes up for those first events.
        foreach (var row in Rows)
            row.Changed += ShowChanges;
        ResetButton.DoOnClick += ResetChanges;
        ShowChanges();
    }

    /// <exception cref="WrongEntryException">A value cannot be what it is in the fetched entry.</exception>
    public RemoteConfigObject GetData() => new()
    {
        Variant = Entry.WholeNumber(_variant.Value, $"{Key}: Variant"),
        Version = Entry.WholeNumber(_version.Value, $"{Key}: Version"),
        Parameters = _keyValues.ToDictionary(row => row.Key, object? (row) => Check(row)),
    };

    private RuntimeCheatsKeyValue AddRow(string name, object? value, object? fetched, bool isFetched = true)
    {
        var row = KeyValueTemplate.Create(Node);
        row.Initialize(name, OverrideShape.TextOf(value), isFetched ? OverrideShape.TextOf(fetched) : null);
        return row;
    }

    private string Check(RuntimeCheatsKeyValue row)
    {
        // Restore serves only as a test here: null means that the text does not fit the fetched
        // value. What goes into the entry is the typed text itself, so parameters are kept as
        // strings.
        var fetched = _fetched.Parameters.GetValueOrDefault(row.Key);
        return OverrideShape.Restore(row.Value, fetched) != null
            ? row.Value
            : throw new WrongEntryException(string.Create(CultureInfo.InvariantCulture, $"{Key}: {row.Key} must be like {OverrideShape.TextOf(fetched)}"));
    }

    private void ResetChanges()
    {
        // Each row raises Changed when it is reset, so ShowChanges needs no call here.
        foreach (var row in Rows)
            row.ResetChanges();
    }

    private void ShowChanges()
    {
        ResetButton.Node.SetActive(HasChanges);
        Mark(HasChanges);
    }
}
