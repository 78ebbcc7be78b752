/*
 * Turns a JSON object into an ExperimentObject, taking both numbers through
 * RemoteConfigObjectConverter.Require. It serves reading only: CanWrite is false, so Json.NET does
 * not call WriteJson.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.Config.Remote;

internal sealed class ExperimentObjectConverter : JsonConverter<ExperimentObject>
{
    public override bool CanWrite => false;

    public override ExperimentObject ReadJson(
        JsonReader reader, Type objectType, ExperimentObject? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Throws when the token is no object, a JSON null included; GetExperimentDetails catches
        // that and answers with zeros.
        var json = JObject.Load(reader);
        return new ExperimentObject(
            RemoteConfigObjectConverter.Require(json, RemoteConfigObjectConverter.VariantKey, "var"),
            RemoteConfigObjectConverter.Require(json, RemoteConfigObjectConverter.VersionKey, "version"));
    }

    public override void WriteJson(JsonWriter writer, ExperimentObject? value, JsonSerializer serializer) =>
        throw new NotSupportedException("A payload is only read.");
}
