namespace Tolvane.Screens;

/// <summary>Where a screen would like the ad banner.</summary>
public enum BannerPositionEnum
{
    Bottom = 0,
    Top = 1,
    Hide = 2,
}
