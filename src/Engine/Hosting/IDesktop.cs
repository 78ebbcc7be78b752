namespace Engine.Hosting;

/// <summary>What the game asks of the machine around it.</summary>
public interface IDesktop
{
    /// <summary>English name of the player's language, e.g. "German".</summary>
    string Language { get; }

    bool PrefersDark { get; }

    /// <summary>Pictures a second that the screen shows.</summary>
    float RefreshRate { get; }

    /// <summary>Opens a web or mail address outside the game; answers whether somebody took it.</summary>
    bool OpenAddress(string address);
}

/// <summary>Stands in where there is no window: opens nothing, but remembers what it was asked for.</summary>
public sealed class NoDesktop : IDesktop
{
    public string Language { get; set; } = "English";

    public bool PrefersDark { get; set; }

    public float RefreshRate => 60;

    public List<string> OpenedAddresses { get; } = [];

    public bool OpenAddress(string address)
    {
        OpenedAddresses.Add(address);
        return true;
    }
}
