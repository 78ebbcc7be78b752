using Tolvane.Screens;

namespace Tolvane.Popups;

public enum PopupConfigCooldownType
{
    None = 0,
    CooldownInSeconds = 1,
    CooldownCalendarDays = 2,
}

/// <param name="CooldownType">What the amount counts.</param>
/// <param name="Cooldown">Seconds, or local calendar days.</param>
public sealed record PopupConfigCooldownData(PopupConfigCooldownType CooldownType, long Cooldown);

/// <summary>When a popup may open by itself at one location. A limit of -1 is none.</summary>
public sealed class PopupConfigData
{
    public const int NoLimit = -1;

    /// <summary>Null always lets it pass.</summary>
    public Func<bool>? Requirements { get; set; }

    public long MaxLifetimeViews { get; set; } = NoLimit;

    /// <summary>Since the program started.</summary>
    public int MaxSessionViews { get; set; } = NoLimit;

    /// <summary>On one local calendar day.</summary>
    public int MaxDailyViews { get; set; } = NoLimit;

    /// <summary>Handed to the popup at each opening.</summary>
    public ZumScreenData? ZumScreenData { get; set; }

    public PopupConfigCooldownData? CooldownData { get; set; }

    /// <summary>Sessions needed today.</summary>
    public int LimitMinSessionForDay { get; set; } = NoLimit;

    /// <summary>Days needed since the installation.</summary>
    public int LimitInstallDays { get; set; } = NoLimit;
}

/// <summary>A popup type and its rules at one location.</summary>
public sealed record PopupEntry(Type PopupType, PopupConfigData Config);
