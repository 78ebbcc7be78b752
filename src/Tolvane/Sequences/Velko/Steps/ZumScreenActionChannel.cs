using Engine.Scene;
using Tolvane.Screens;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>The screen of its own on which a sequence draws.</summary>
public sealed class ZumScreenActionChannel : VelkoActionChannel
{
    private ZumScreen? _currentScreen;

    /// <summary>Null once it has gone.</summary>
    public ZumScreen? CurrentScreen
    {
        get => _currentScreen.Alive() ? _currentScreen : null;
        set => _currentScreen = value;
    }

    public SpawnMethod SpawnMethod { get; set; }
}
