namespace Numora.Guides;

/// <summary>What a guide points at.</summary>
internal enum FtueType
{
    /// <summary>After a level the daily challenge, in its calendar the day's level.</summary>
    Dc,
    Duels,
    Jigsaw,

    /// <summary>The equation of the explained bonus puzzle.</summary>
    BonusPuzzle,

    /// <summary>Its right answer.</summary>
    BonusPuzzle2,

    /// <summary>After a level the way into the bonus puzzle.</summary>
    BonusPuzzleIntro,
}
