namespace Numora.Tutorial;

/// <summary>What the next tap of the first steps chooses.</summary>
internal enum FtuePhase
{
    /// <summary>The empty cell.</summary>
    Phase1 = 0,

    /// <summary>The tile for it.</summary>
    Phase2 = 1,
}
