using Engine.Scene;

namespace Tolvane.Assets;

/// <summary>Builds the root objects of a content scene.</summary>
public sealed record SceneTemplate(string Name, Action<Node> Build);
