using Newtonsoft.Json;

namespace Tolvane.Config.Remote;

/// <summary>An entry seen as an experiment.</summary>
[JsonConverter(typeof(ExperimentObjectConverter))]
public sealed record ExperimentObject(int Variant, int Version);
