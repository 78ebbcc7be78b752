using Engine.Scene;

namespace Numora.Popups.Info;

/// <summary>One picture with its words.</summary>
/// <param name="Text">An English key.</param>
/// <param name="Draw">Puts the drawing on a plate of 460 x 376.</param>
internal sealed record InfoCard(string Text, Action<Node> Draw);
