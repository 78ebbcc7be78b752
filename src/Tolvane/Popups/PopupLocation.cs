using Tolvane.Common;

namespace Tolvane.Popups;

/// <summary>A point of the game at which a popup may open by itself. The game names its own.</summary>
public class PopupLocation(int key, string value) : CustomEnum<PopupLocation>(key, value);
