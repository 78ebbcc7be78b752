namespace Tolvane.Screens;

/// <summary>What a screen is told when it opens. A screen with arguments has a class of its own.</summary>
public class ZumScreenData
{
    /// <summary>The screen it was opened from, for tracking; see <see cref="ScreenManager.GetCurrentScreen"/>.</summary>
    public string HostScreen { get; set; } = "";

    /// <summary>What opened it, for tracking: "footer", "auto" and the like.</summary>
    public string StartSource { get; set; } = "";

    /// <summary>Runs once for each showing, when the screen starts to close.</summary>
    public Action? OnCloseCallback { get; set; }
}
