using Tolvane.Screens;

namespace Numora.Home;

/// <summary>Where every way begins and ends.</summary>
internal sealed class HomeScreen : ZumScreen;
