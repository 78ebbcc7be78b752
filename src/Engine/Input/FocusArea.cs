using Engine.Scene;

namespace Engine.Input;

/// <summary>Things in rows and columns, all in view. Arrow keys follow these to their end before they leave.</summary>
public sealed class FocusArea : Component, IReveals
{
    public void Reveal(Node node)
    {
    }
}
