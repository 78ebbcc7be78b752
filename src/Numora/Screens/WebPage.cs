using Engine.Hosting;

namespace Numora.Screens;

/// <summary>Pages about the game, in the player's browser.</summary>
internal static class WebPage
{
    /// <summary>Where there is no page, the player reads the one thing that it would have to say.</summary>
    public static void OpenLegal(string page)
    {
        var isSafe = page.StartsWith("https://", StringComparison.OrdinalIgnoreCase);
        if (!isSafe || !GameHost.Require().Desktop.OpenAddress(page))
            Notices.Show("Your data stays on this computer.");
    }
}
