namespace LevelWorkshop.Solving;

/// <summary>How far a player has to look for the next sure tile.</summary>
internal enum Thought
{
    /// <summary>One number is missing: calculate it.</summary>
    Calculate = 0,

    /// <summary>Several are missing, but the tiles left fit in one way only.</summary>
    Combine = 1,

    /// <summary>Two crossing equations together leave one tile.</summary>
    Cross = 2,

    /// <summary>Several equations and the whole rack have to be seen together.</summary>
    Weave = 3,
}
