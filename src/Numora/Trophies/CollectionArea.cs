using Engine.Scene;

namespace Numora.Trophies;

/// <summary>What one tab of the trophies shows.</summary>
/// <param name="Window">All of it.</param>
/// <param name="Sections">Holds the cards.</param>
/// <param name="Empty">Says how to earn the first thing here.</param>
internal sealed record CollectionArea(Node Window, CardColumns Sections, Node Empty)
{
    public void ShowEmpty(bool isEmpty) => Sections.ShowEmpty(Empty, isEmpty);
}
