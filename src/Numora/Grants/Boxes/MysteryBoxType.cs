namespace Numora.Grants.Boxes;

/// <summary>Names the pictures of a box.</summary>
internal enum MysteryBoxType
{
    OrangeMysteryBox = 0,
    GreenMysteryBox = 1,

    /// <summary>The end of a chapter.</summary>
    BlueMysteryBox = 2,

    /// <summary>Daily quests.</summary>
    RedMysteryBox = 3,
    PinkMysteryBox = 4,
}
