using Engine.Hosting;

namespace Tolvane.Data;

/// <summary>Where what belongs to the player lies.</summary>
public static class DataFolders
{
    /// <summary>Save files and nothing else: the cloud archive takes every file that lies here.</summary>
    public static string Saves => Under("saves");

    /// <summary>The saved games of a player who has no other cloud.</summary>
    public static string Cloud => Under("cloud");

    public static string Logs => Under("logs");

    /// <summary>What can be made or fetched again.</summary>
    public static string Cache => Under("cache");

    /// <summary>What the practice shop has sold.</summary>
    public static string Shop => Under("shop");

    /// <summary>What the player has answered on this computer.</summary>
    public static string Answers => Under("answers");

    /// <summary>What the maker's other games know too.</summary>
    public static string Family => GameHost.Require().FamilyFolder;

    private static string Under(string name) => Path.Combine(GameHost.Require().DataFolder, name);
}
