/*
 * Holds compile-time constants, plus one text derived from them. The compiler copies a const into
 * the code that uses it, so other assemblies must be rebuilt before they see a changed value.
 */
namespace Tolvane.Common;

/// <summary>Fixed numbers and keys of the library. Addresses and passwords are settings, not constants.</summary>
public static class CommonConstants
{
    public const bool ForceProductionLogs = false;
    public const EnvironmentTypes Environment = EnvironmentTypes.Production;
    public const string Platform = "Android";
    public const string SAVED_FILE_NAME = "SavedGameData";
    public const int SECONDS_IN_DAY = 86400;
    public const int SECONDS_IN_HOUR = 3600;
    public const int SECONDS_IN_MINUTES = 60;
    /// <summary>
    /// Seven days of 86400 seconds; it is written out, so it does not follow a change of
    /// SECONDS_IN_DAY.
    /// </summary>
    public const int SECONDS_IN_WEEK = 604800;
    public const int NOTIF_PERMISSION_DENIED = 0;
    public const int NOTIF_PERMISSION_UNDEFINED = 1;
    public const int NOTIF_PERMISSION_ACCEPTED = 2;
    public const int TARGET_OS_VERSION_FOR_NOTIFICATION_PERMISSIONS = 33;
    public const string EUROPE_CONTINENT_CODE = "EU";
    public const string ACTION_TRACK = "track";
    public const string ACTION_TRACK_V2 = "track_v2";
    public const string CONTROLLER_TRACK = "tracking";
    public const string AUTH_TECH_EXPERIMENT = "auth_tech";
    public const int REMOTE_CONFIG_FETCH_INTERVAL = 120;
    public const string CURRENCY_CONVERTER_FILE_NAME = "currencyConverter.json";
    /// <summary>
    /// In seconds, thus one day.
    /// </summary>
    public const int CURRENCY_CONVERTER_FILE_EXPIRY = SECONDS_IN_DAY;
    public const double BANNER_ILRD_REVENUE_THRESHOLD = 0.001;
    public const string ADS_NOT_AVAILABLE_TEXT = "Ads Not Available!";
    public const int REQUEST_TIMEOUT = 60;

    /// <summary>
    /// Gives "production" for Production; the invariant culture keeps the text the same under every
    /// device language.
    /// </summary>
    public static string EnvironmentString { get; } = Environment.ToString().ToLowerInvariant();
}
