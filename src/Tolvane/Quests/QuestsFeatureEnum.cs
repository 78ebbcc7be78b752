using Tolvane.Common;

namespace Tolvane.Quests;

/// <summary>A feature that has quests of its own.</summary>
public class QuestsFeatureEnum(int key, string value) : CustomEnum<QuestsFeatureEnum>(key, value);
