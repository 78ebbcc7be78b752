/*
 * Finds the flag picture for a country code and fills the cache it reads from. At the start
 * shipped flags are loaded in the background, and if the settings and a service address allow it,
 * a second task asks for flags not downloaded yet. A downloaded flag enters the cache only when
 * GetFlagTexture is asked for it. Since PlayerCountry may still be empty at the start, both can
 * also react when the device learns its country.
 */
using Engine.Drawing;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Downloads;
using Tolvane.Network;

namespace Tolvane.Profiles;

/// <summary>
/// Flags: they ship with the game, and those that may be seen are read ahead. Where a flag service has an address, others come
/// from there, one after the other.
/// </summary>
public sealed partial class PlayerProfileManager
{
    private const string FlagFolder = "CountryFlags";
    private const float SecondsBetweenFlags = 1;

    private readonly Dictionary<string, Sprite?> _flags = [];
    private bool _isDisposed;

    private bool ShouldDownloadCountryFlags =>
        _settings is { DownloadCountryFlags: true } && ServiceSettings.Current.FlagService.Length > 0;

    /// <summary>Null where there is none, or none yet.</summary>
    public Sprite? GetFlagTexture(string countryCode)
    {
        // A key whose value is null counts as unknown here, so a shipped asset that loaded as null
        // can still be replaced by a download.
        if (_flags.GetValueOrDefault(countryCode) is { } known)
            return known;
        return ShouldDownloadCountryFlags && IsCountryFlagDownloaded(countryCode)
            ? _flags[countryCode] = Needed<DownloadManager>().GetDownloadedTexture(CountryFlagFilePath(countryCode))
            : null;
    }

    private static string CountryFlagUrl(string code) =>
        $"{ServiceSettings.Current.FlagService.TrimEnd('/')}/h240/{code.ToLowerInvariant()}.png";

    private static string CountryFlagFilePath(string code) => Path.Combine(FlagFolder, code + ".png");

    private void LoadShippedFlags()
    {
        Device.OnCountryReceivedAction += LoadPlayersFlag;
        LoadPlayersFlag(PlayerCountry);
        Task.WhenAll(PlayerProfileConstants.WorldCountryCodes.Select(LoadShippedFlag)).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>The country may become known late, or another one.</summary>
    private void LoadPlayersFlag(string code) => LoadShippedFlag(PlayerCountry).FireAndForgetSafeAsync(Dudodu.Instance);

    private async Task LoadShippedFlag(string code)
    {
        var key = $"flag-{code}";
        if (!_flags.ContainsKey(code) && await Assets.CheckForAsset(key))
            _flags[code] = await Assets.LoadAssetAsync<Sprite>(key);
    }

    private void CheckAndDownloadCountryFlags()
    {
        if (PlayerCountry.Length > 0)
            MakeListAndDownloadCountryFlags(PlayerCountry);
        else
            Device.OnCountryReceivedAction += MakeListAndDownloadCountryFlags;
    }

    private void MakeListAndDownloadCountryFlags(string code)
    {
        // Detached before anything else, so a later change of country starts no second round;
        // where it was not attached, this does nothing.
        Device.OnCountryReceivedAction -= MakeListAndDownloadCountryFlags;
        if (ShouldDownloadCountryFlags)
            DownloadFlags(PlayerCountry).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task DownloadFlags(string playerCountry)
    {
        if (playerCountry.Length > 0)
            CheckAndDownloadFlag(playerCountry);
        // Neighbours that are also in the world list come up twice; the second time costs another
        // wait, and a request only if the flag is not there yet.
        foreach (var code in PlayerProfileConstants.CountryNeighbourMap.GetValueOrDefault(playerCountry, [])
                     .Concat(PlayerProfileConstants.WorldCountryCodes))
        {
            // The loop outlives the call that began it, so it looks at each turn whether Dispose
            // has run.
            if (_isDisposed)
                return;
            CheckAndDownloadFlag(code);
            await Delay.Seconds(SecondsBetweenFlags);
        }
    }

    private bool IsCountryFlagDownloaded(string code) => Needed<DownloadManager>().IsObjectDownloaded(CountryFlagUrl(code));

    /// <summary>One that fails is tried again at the next start.</summary>
    private void CheckAndDownloadFlag(string code)
    {
        if (!IsCountryFlagDownloaded(code))
            Needed<DownloadManager>().DownloadObject(new DownloadableTexture(CountryFlagFilePath(code), CountryFlagUrl(code), null, null));
    }
}
