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

internal static class MysteryBoxArt
{
    /// <summary>The drawing of the closed box. With "-bottom" and "-top" behind it, those of the open box and its lid.</summary>
    public static string Art(this MysteryBoxType type) => type switch
    {
        MysteryBoxType.OrangeMysteryBox => "box-orange",
        MysteryBoxType.GreenMysteryBox => "box-green",
        MysteryBoxType.BlueMysteryBox => "box-blue",
        MysteryBoxType.RedMysteryBox => "box-red",
        _ => "box-pink",
    };
}
