using Tolvane.Common;

namespace Tolvane.Popups;

/// <summary>A point of the game at which a popup may open by itself. The game names its own.</summary>
public class PopupLocation : CustomEnum
{
    private static readonly Dictionary<string, PopupLocation> Locations = [];

    public PopupLocation(int key, string value)
        : base(key, value) =>
        Locations.Add(value, this);

    /// <exception cref="KeyNotFoundException">No location has that name.</exception>
    public static PopupLocation GetEnumValue(string value) => Locations[value];
}
