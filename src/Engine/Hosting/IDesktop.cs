namespace Engine.Hosting;

/// <summary>What the game asks of the machine around it.</summary>
public interface IDesktop
{
    /// <summary>English name of the player's language, e.g. "German".</summary>
    string Language { get; }

    bool PrefersDark { get; }

    /// <summary>Pictures a second that the screen shows.</summary>
    float RefreshRate { get; }

    /// <summary>Pixels to an inch of the screen, as the system tells it; a common screen has 96.</summary>
    float DotsPerInch { get; }

    /// <summary>Opens a web or mail address outside the game; answers whether somebody took it.</summary>
    bool OpenAddress(string address);

    /// <summary>
    /// Shows a notice outside the game, where the desktop shows those of all programs. Answers its number; 0 where nobody
    /// shows notices.
    /// </summary>
    Task<uint> ShowNotice(DesktopNotice notice);

    void WithdrawNotice(uint number);
}

/// <param name="Title">One line.</param>
/// <param name="Body">A sentence or two.</param>
/// <param name="Picture">A file, or null.</param>
/// <param name="Clicked">Called before the game comes to the front.</param>
public sealed record DesktopNotice(string Title, string Body, string? Picture = null, Action? Clicked = null);

/// <summary>Stands in where there is no window: opens nothing, but remembers what it was asked for.</summary>
public sealed class NoDesktop : IDesktop
{
    private uint _lastNotice;

    public string Language { get; set; } = "English";

    public bool PrefersDark { get; set; }

    public float RefreshRate => 60;

    public float DotsPerInch { get; set; } = 96;

    public List<string> OpenedAddresses { get; } = [];

    /// <summary>By number, without those that were withdrawn.</summary>
    public Dictionary<uint, DesktopNotice> Notices { get; } = [];

    public bool OpenAddress(string address)
    {
        OpenedAddresses.Add(address);
        return true;
    }

    public Task<uint> ShowNotice(DesktopNotice notice)
    {
        Notices.Add(++_lastNotice, notice);
        return Task.FromResult(_lastNotice);
    }

    public void WithdrawNotice(uint number) => Notices.Remove(number);
}
