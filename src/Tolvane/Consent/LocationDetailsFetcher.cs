/*
 * Starts a location request and a two-second timer side by side and awaits neither, so Initialize
 * ends at once. The outcome goes to DeviceDetails first, then to PrivacyHelper and to tracking.
 * The timer reports a failure only while the request is still open. An answer that comes later is
 * handled all the same: after three seconds, PrivacyHelper is told a second time, now with the
 * country found.
 */
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Network.Requests;
using Tolvane.Players;
using Tolvane.Tracking;

namespace Tolvane.Consent;

/// <summary>
/// Finds out at every start where the player is. The location service knows best; where it has no answer, or one without
/// a country, the device knows at least that. Nobody waits for it: after two seconds the privacy decision goes on without an answer.
/// </summary>
internal sealed class LocationDetailsFetcher : BaseManager
{
    private const float TimeOutSeconds = 2;

    private LocationDetails? _locationDetails;
    private bool _didCompletedLocationFetch;

    public override List<Type> Dependencies { get; } = [typeof(PrivacyHelper), typeof(DeviceDetails)];

    public override Task Initialize()
    {
        GetLocationDetails().FireAndForgetSafeAsync(Dudodu.Instance);
        WaitForTimeout().FireAndForgetSafeAsync(Dudodu.Instance);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Knows only what the service answered: where the device's own country was used instead, this
    /// stays empty and DeviceDetails has the code.
    /// </summary>
    public string GetCountryCode() => _locationDetails?.CountryCode ?? "";

    public string GetRegionCode() => _locationDetails?.RegionCode ?? "";

    private async Task WaitForTimeout()
    {
        await Delay.Real(TimeOutSeconds);
        if (!_didCompletedLocationFetch)
            OnLocationFetchedFailed();
    }

    private async Task GetLocationDetails()
    {
        var country = CommonUtil.GetCountryCodeFromNative();
        var (isSuccess, text) = await new VelkoLocationWebRequest().SendWebRequestAsync();
        if (isSuccess)
            _locationDetails = Parse(text);
        // Set before the outcome is handled, so that a timer ending afterwards does not replace a
        // found country with an empty one.
        _didCompletedLocationFetch = true;
        // HasValidCodes lets an empty country through, so an answer may parse and still fail here;
        // then the device's country is tried.
        if (_locationDetails is { CountryCode.Length: > 0 })
            OnLocationFetchedSuccess(_locationDetails);
        else if (country.Length > 0)
            OnLocationFetchedSuccess(new LocationDetails(country, "", ""));
        else
            OnLocationFetchedFailed();
    }

    private static LocationDetails? Parse(string text)
    {
        try
        {
            var details = JsonConvert.DeserializeObject<LocationDetails>(text);
            // Thrown to the catch below, so that a country code such as "DEU" or a JSON null is
            // logged and gives null, as broken JSON does.
            return details is { HasValidCodes: true } ? details : throw new JsonException("The location service names no place");
        }
        catch (JsonException exception)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }

    private void OnLocationFetchedSuccess(LocationDetails found)
    {
        var device = Needed<DeviceDetails>();
        device.SetCountryCode(found.CountryCode);
        device.SetRegionCode(found.RegionCode);
        device.SetContinentCode(found.ContinentCode);
        Needed<PrivacyHelper>().OnLocationFetched();
        Track.AddTracking(
            TrackingConstants.TRACK_LOCATION, TrackingConstants.TRACK_SUCCESS,
            found.CountryCode ?? "", found.RegionCode ?? "", found.ContinentCode ?? "");
    }

    private void OnLocationFetchedFailed()
    {
        // Only the country is set to empty here; region and continent are not touched.
        Needed<DeviceDetails>().SetCountryCode("");
        Needed<PrivacyHelper>().OnLocationFetched();
        Track.AddTracking(TrackingConstants.TRACK_LOCATION, TrackingConstants.TRACK_FAIL);
    }
}
