using Engine.Scene;
using Tolvane.Localisation;

namespace Tolvane.UI.Widgets;

/// <summary>One choice of several. How the list of them opens is up to the layout.</summary>
public sealed class Dropdown : Component
{
    public required VelkoText Caption { get; init; }

    /// <summary>New ones choose the first of them, without an event.</summary>
    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            Show(0);
        }
    } = [];

    /// <summary>Index of the choice.</summary>
    public int Value { get; private set; }

    /// <summary>Told the index after a choice.</summary>
    public event Action<int>? Changed;

    public void Choose(int index)
    {
        Show(index);
        Changed?.Invoke(index);
    }

    private void Show(int index)
    {
        Value = index;
        Caption.Text = Options.ElementAtOrDefault(index) ?? "";
    }
}
