namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Where the screen of a sequence lives.</summary>
public enum SpawnMethod
{
    /// <summary>In place of the present screen.</summary>
    ScreenManager = 0,

    /// <summary>On a node that the step names.</summary>
    CustomCanvas = 1,

    /// <summary>In front of the present screen.</summary>
    GlobalScreen = 2,
}
