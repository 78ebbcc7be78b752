namespace Engine.Drawing.Rendering;

/// <summary>What the renderer remembers of a graphic from frame to frame.</summary>
internal struct ShownGraphic
{
    /// <summary>Place in the list of the last frame that showed it.</summary>
    public int Index;

    /// <summary>Scale for which its pictures are kept.</summary>
    public float KeptScale;

    /// <summary>Scale in which it was last shown, and since when.</summary>
    public float Scale;
    public double ScaleSince;

    public KeptEffects? Effects;

    /// <summary>Could not be drawn; it is left out until it changes, so that one fault is one line in the log.</summary>
    public int? FailedVersion;
}
