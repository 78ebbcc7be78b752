namespace Tolvane.Assets;

public enum LoadSceneMode
{
    /// <summary>In place of all scenes but the persistent ones.</summary>
    Single,

    /// <summary>Beside the present scenes.</summary>
    Additive,
}
