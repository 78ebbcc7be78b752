using Engine.Scene;
using Engine.Widgets;
using SkiaSharp;
using Tolvane.Localisation;

namespace Tolvane.DeveloperTools;

/// <summary>One value of an entry, as text.</summary>
public sealed class RuntimeCheatsKeyValue : Component
{
    private string? _fetched;

    public required VelkoText KeyText { get; init; }

    public required InputField ValueText { get; init; }

    public required RuntimeCheatsKeyTextColors TextColors { get; init; }

    public string Key => KeyText.Text;

    public string Value => ValueText.Text;

    public bool HasChanges => _fetched != null && Value != _fetched;

    public event Action? Changed;

    /// <param name="key">Its name in the entry.</param>
    /// <param name="value">In force, or overridden for the next start.</param>
    /// <param name="fetched">Null where the fetched entry has no such value.</param>
    public void Initialize(string key, string value, string? fetched)
    {
        (KeyText.Text, ValueText.Text, _fetched) = (key, value, fetched);
        ValueText.Ended += _ => OnValueChanged();
        OnValueChanged();
    }

    public void ResetChanges()
    {
        ValueText.Text = _fetched ?? Value;
        OnValueChanged();
    }

    private void OnValueChanged()
    {
        KeyText.Colour = HasChanges ? TextColors.Changes : TextColors.NoChanges;
        Changed?.Invoke();
    }
}

public readonly record struct RuntimeCheatsKeyTextColors(SKColor Changes, SKColor NoChanges);
