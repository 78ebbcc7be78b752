/*
 * Builds a telemetry row from seven texts and stamps it on construction with the time, a fresh id,
 * the schema version, the platform and the build version. New rows come through the public
 * constructor; Json.NET uses the private one and then fills the properties, so a row read back
 * keeps the stamps it was written with. The user, player and game ids stay null until other code
 * sets them.
 */
using System.Reflection;
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Tracking;

/// <summary>One telemetry row. Members are written under their own names, in this order; the collector relies on them.</summary>
public sealed class TrackData
{
    public const int SCHEMA_VERSION = 1;

    private static readonly string VersionId =
        (Assembly.GetEntryAssembly() ?? typeof(TrackData).Assembly).GetName().Version?.ToString(3) ?? "";

    /// <summary>
    /// Makes no stamps, so a member absent from the JSON stays null instead of getting a new value.
    /// </summary>
    [JsonConstructor]
    private TrackData()
    {
    }

    public TrackData(string k, string p, string c, string o, string f, string g, string s)
    {
        (K, P, C, O, F, G, S) = (k, p, c, o, f, g, s);
        CreatedAt = CommonUtil.GetCurrentTimestamp();
        EventId = Guid.NewGuid().ToString();
        SchemaVersion = SCHEMA_VERSION.ToString();
        Platform = CommonUtil.GetPlatform().ToString();
        BuildVersion = VersionId;
    }

    /// <summary>The category; the meaning of the six other texts depends on it.</summary>
    [JsonProperty("k")]
    public string? K { get; private set; }

    [JsonProperty("p")]
    public string? P { get; private set; }

    [JsonProperty("c")]
    public string? C { get; private set; }

    [JsonProperty("o")]
    public string? O { get; private set; }

    [JsonProperty("f")]
    public string? F { get; private set; }

    [JsonProperty("g")]
    public string? G { get; private set; }

    [JsonProperty("s")]
    public string? S { get; private set; }

    /// <summary>Unix seconds.</summary>
    [JsonProperty("cc")]
    public long CreatedAt { get; private set; }

    [JsonProperty("ui")]
    public string? UserId { get; set; }

    [JsonProperty("gpi")]
    public string? GamePlayerId { get; set; }

    [JsonProperty("ei")]
    public string? EventId { get; private set; }

    [JsonProperty("sv")]
    public string? SchemaVersion { get; private set; }

    [JsonProperty("gi")]
    public string? GameId { get; set; }

    [JsonProperty("pi")]
    public string? Platform { get; private set; }

    [JsonProperty("bv")]
    public string? BuildVersion { get; private set; }
}
