using Engine.Timing;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Popups;

/// <summary>Opens popups by themselves at named points of the game, within the limits of the game's table.</summary>
public sealed class PopupManager(CommonPopupConfigData table) : BaseManager
{
    /// <summary>Seconds after which a popup has stood there to be read.</summary>
    private const float ReadingTime = 2;

    private readonly PopupManagerFileHandler _fileHandler = new();

    public override List<Type> Dependencies { get; } =
        [typeof(SignalBus), typeof(CommonDataHandler), typeof(ScreenManager), typeof(RemoteConfigManager), typeof(UserDataHandler)];

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        new PopupOverrides(table, CommonUtil.GetBuildVersionCode())
            .Apply(Needed<RemoteConfigManager>().GetRemoteConfigData<PopupConfigRuntimes>(table.OverridesRuntimeKey));
    }

    public override void Dispose() => _fileHandler.Dispose();

    /// <summary>
    /// Opens the first popup of the location that may be shown and waits until it has closed. Answers the last popup
    /// that opened, or null.
    /// </summary>
    /// <param name="location">The point of the game.</param>
    /// <param name="isFree">What a popup must not cover has ended. Only a popup waits for it.</param>
    public async Task<OpenedScreenData<ZumScreen>?> ShowAutoPopup(PopupLocation location, Task? isFree = null)
    {
        if (HasFailed)
            return null;

        TrackPass("signal", "fired");
        if (!table.GetPopupsConfig().TryGetValue(location, out var candidates))
        {
            Dudodu.LogError($"No popup config found for {location.Value}");
            return null;
        }

        OpenedScreenData<ZumScreen>? opened = null;
        var shown = 0;
        foreach (var candidate in candidates.ToList())
        {
            if (shown >= table.MaxNumberOfBackToBackPopups)
                break;
            if (!MeetsRequirements(candidate) || !IsWithinLimits(candidate, location))
                continue;

            if (isFree != null)
                await isFree;
            shown++;
            opened = await Open(candidate, location);
            if (opened?.ScreenCloseCompletionSource is { } closed)
                await closed.Task;
        }

        return opened;
    }

    private static string KeyOf(PopupEntry candidate, PopupLocation location) => $"{candidate.PopupType.Name}__{location.Value}";

    private static void TrackPass(string step, string detail) =>
        Track.AddTracking("popup_manager", "auto_popup", step, detail);

    private static bool MeetsRequirements(PopupEntry candidate)
    {
        try
        {
            if (candidate.Config.Requirements?.Invoke() != false)
                return true;
            Dudodu.Log($"AutoPopup {candidate.PopupType.Name} failed requirements");
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }

        return false;
    }

    private bool IsWithinLimits(PopupEntry candidate, PopupLocation location)
    {
        TrackPass("check", candidate.PopupType.Name);
        if (FindObstacle(candidate, KeyOf(candidate, location)) is not { } obstacle)
            return true;

        Dudodu.Log($"AutoPopup {candidate.PopupType.Name} {obstacle}");
        return false;
    }

    /// <summary>A damaged record begins anew: otherwise it would keep its popup, and those behind it, away for ever.</summary>
    private string? FindObstacle(PopupEntry candidate, string key)
    {
        try
        {
            return new PopupLimits(candidate.Config, Needed<UserDataHandler>()).FindObstacle(_fileHandler.GetRecord(key));
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            _fileHandler.SetRecord(key, new PopupScreenDataObject());
            return null;
        }
    }

    /// <summary>Counted before it opens, so that a pass started meanwhile knows of it; taken back where nothing opens.</summary>
    private async Task<OpenedScreenData<ZumScreen>> Open(PopupEntry candidate, PopupLocation location)
    {
        var key = KeyOf(candidate, location);
        var before = _fileHandler.GetRecord(key).Copy();
        _fileHandler.GetRecord(key).CountShow();
        TrackPass("trigger", candidate.PopupType.Name);
        try
        {
            var opened = await ScreenManager.OpenPopupByTypeAsync(candidate.PopupType, candidate.Config.ZumScreenData, minimizeRest: true)
                ?? throw new InvalidOperationException($"{candidate.PopupType.Name} did not open");
            KeepOnceSeen(key, opened.Screen.AwaitableZumScreenClose()).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
            return opened;
        }
        catch
        {
            _fileHandler.SetRecord(key, before);
            throw;
        }
    }

    /// <summary>Who answers at once has read it too. Whose game ends before that is shown it again.</summary>
    private async Task KeepOnceSeen(string key, Task closed)
    {
        var reading = Delay.Seconds(ReadingTime);
        await Delay.Until(() => closed.IsCompleted || reading.IsCompleted);
        _fileHandler.Keep(key);
    }
}
