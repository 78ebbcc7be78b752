namespace Tolvane.Contracts;

/// <summary>The edge at which the ad banner lies.</summary>
public enum AdPosition
{
    TOP = 0,
    BOTTOM = 1,
}
