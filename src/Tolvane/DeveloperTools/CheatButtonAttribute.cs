namespace Tolvane.DeveloperTools;

public enum CheatWidgetType
{
    Button = 0,

    /// <summary>Calls the operation with its new state.</summary>
    Toggle = 1,

    /// <summary>Calls the operation with the index of the choice, then the entries.</summary>
    Dropdown = 2,
}

/// <summary>Puts an operation of a <see cref="CommonCheatsPopup"/> on its panel.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatButtonAttribute(string label = "") : Attribute
{
    private const int MostInputs = 3;

    /// <summary>Empty for the operation's own name.</summary>
    public string Label { get; } = label;

    public CheatWidgetType WidgetType { get; init; }

    /// <summary>Texts that are typed beside the button and handed to the operation.</summary>
    public int InputCount { get; init => field = Math.Clamp(value, 0, MostInputs); }

    /// <summary>What stands in the empty fields.</summary>
    public string[] InputLabels { get; init; } = [];

    public string[] DropdownOptions { get; init; } = [];

    /// <summary>Names the operation that knows a toggle's first state.</summary>
    public string InitialStateGetter { get; init; } = "";
}
