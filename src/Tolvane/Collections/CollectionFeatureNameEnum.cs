using Tolvane.Common;

namespace Tolvane.Collections;

/// <summary>Something to collect, with its own progress. Files and configuration name it by its text.</summary>
public class CollectionFeatureNameEnum(int key, string value) : CustomEnum<CollectionFeatureNameEnum>(key, value);
