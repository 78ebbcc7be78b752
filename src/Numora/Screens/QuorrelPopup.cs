using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>Base of the game's popups.</summary>
internal abstract class QuorrelPopup : FadingPopup;
