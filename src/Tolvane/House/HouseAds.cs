using Engine.Scene;
using Engine.Timing;
using Tolvane.Ads.Mediation;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>
/// Stands in for those who sell ads: films, breaks and the strip are messages of the game itself, and say so. Switched
/// off by the setting <see cref="ServiceSettings.HouseMessages"/>; nothing ever loads then.
/// </summary>
public sealed class HouseAds
{
    private const string Off = "off";
    private const string Network = "local_house";
    private const double SecondsOfMessage = 25;
    private const double SecondsWithoutBreak = 300;

    private readonly double _start = Clock.Realtime;
    private readonly HashSet<string> _loaded = [];
    private readonly MessageRound _breaks = new();
    private readonly MessageRound _strips = new();
    private HouseStrip? _strip;
    private string _shownBanner = "";
    private double _messageSince = double.NegativeInfinity;

    /// <summary>What happens to films and breaks: the player watches them, unless a script answers in his place.</summary>
    public static HouseAnswer Answer { get; set; }

    /// <summary>A film or a break covers the game.</summary>
    internal bool IsOpen { get; private set; }

    /// <summary>Messages may be chosen for this player.</summary>
    internal bool HasConsent { get; set; }

    /// <summary>The player wants none of the house's messages.</summary>
    internal static bool IsOff => ServiceSettings.Current.HouseMessages == Off;

    /// <summary>A break comes between two levels only, and not to who has just sat down.</summary>
    internal bool IsReady(AdFormat format, string unitId) => _loaded.Contains(unitId) && Answer != HouseAnswer.None
        && (format != AdFormat.Interstitial || Clock.Realtime - _start >= SecondsWithoutBreak && ScreenManager.GetTopScreen()?.HasTimeForBreak == true);

    /// <summary>Loading what is loaded is quiet.</summary>
    internal void Load(AdFormat format, string unitId, Action<AdEvent> tell)
    {
        if (Answer == HouseAnswer.None || IsOff)
            tell(new AdEvent(AdStep.LoadFailed, unitId, Message: "no message"));
        else if (_loaded.Add(unitId))
            tell(new AdEvent(AdStep.Loaded, unitId, new LoadedAd(
                RevenueOf(format), $"{format}", Network, unitId, "exact", CommonUtil.GetCountryCodeFromNative())));
    }

    internal void Show(AdFormat format, string unitId, Action<AdEvent> tell) =>
        ShowToEnd(format, unitId, tell).FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>Answers whether there is a strip to show: not before the first screen.</summary>
    internal bool ShowBanner(string unitId)
    {
        // A start that has failed shows its own message, and nothing that leads into the game.
        if (IsOff || ScreenManager.GetTopScreenType() == null || FindStrip() is not { } strip)
            return false;

        _loaded.Remove(unitId);
        _shownBanner = unitId;
        if (Clock.Realtime - _messageSince > SecondsOfMessage)
            SayNext(strip);
        strip.Show();
        return true;
    }

    /// <summary>One unit often makes way for another: the strip stays then.</summary>
    internal async void HideBanner(string unitId)
    {
        if (_shownBanner != unitId)
            return;

        _shownBanner = "";
        await Delay.Frame();
        if (_shownBanner.Length == 0 && _strip.Alive())
            _strip.Hide();
    }

    private static GameClock Clock => Engine.Hosting.GameHost.Require().Clock;

    /// <summary>US dollars; nobody pays them.</summary>
    private static double RevenueOf(AdFormat format) => format switch
    {
        AdFormat.Rewarded => 0.02,
        AdFormat.Banner => 0.0004,
        _ => 0.01,
    };

    /// <summary>Whoever waits for the end must find no message that still fades.</summary>
    private async Task ShowToEnd(AdFormat format, string unitId, Action<AdEvent> tell)
    {
        if (IsOpen || Answer == HouseAnswer.Fail || !_loaded.Remove(unitId))
        {
            tell(new AdEvent(AdStep.DisplayFailed, unitId, Message: "no message"));
            return;
        }

        IsOpen = true;
        tell(new AdEvent(AdStep.Displayed, unitId));
        var isWatched = false;
        try
        {
            isWatched = await Play(format);
        }
        finally
        {
            IsOpen = false;
            if (isWatched && format == AdFormat.Rewarded)
                tell(new AdEvent(AdStep.RewardGranted, unitId));
            tell(new AdEvent(AdStep.Hidden, unitId));
        }
    }

    private async Task<bool> Play(AdFormat format)
    {
        if (Answer != HouseAnswer.Player)
        {
            await Delay.Frame();
            return Answer == HouseAnswer.Watched;
        }

        if (format == AdFormat.Rewarded)
            return await FilmPopup.Watch();

        await BreakPopup.Take(_breaks.Next(HouseMessages.Find()?.ForBreaks ?? [], HasConsent));
        return true;
    }

    private void SayNext(HouseStrip strip)
    {
        if (_strips.Next(HouseMessages.Find()!.ForStrip, HasConsent) is not { } message)
            return;

        _messageSince = Clock.Realtime;
        strip.Say(message);
    }

    private HouseStrip? FindStrip()
    {
        if (_strip.Alive())
            return _strip;

        _strip = DependencyProvider.TryGetInstance<ScreenManager>()?.BannerStrip is { } place ? HouseMessages.Find()?.Strip.Create(place) : null;
        _strip?.Outdated = () => SayNext(_strip);
        return _strip;
    }
}

/// <summary>What becomes of a film or a break.</summary>
public enum HouseAnswer
{
    /// <summary>It is shown, and the player decides.</summary>
    Player = 0,
    Watched = 1,

    /// <summary>Closed before its end.</summary>
    Early = 2,

    /// <summary>There is none.</summary>
    None = 3,

    /// <summary>It cannot be shown.</summary>
    Fail = 4,
}
