namespace Tolvane.Quests;

/// <summary>A feature by its text, as the key of configuration. It equals the feature and the plain text too.</summary>
public sealed class SerializableQuestsFeatureName(string feature)
{
    public string Feature { get; } = feature;

    public override bool Equals(object? obj) => obj switch
    {
        SerializableQuestsFeatureName other => other.Feature == Feature,
        QuestsFeatureEnum feature => feature.Value == Feature,
        string text => text == Feature,
        _ => false,
    };

    public override int GetHashCode() => Feature.GetHashCode(StringComparison.Ordinal);
}
