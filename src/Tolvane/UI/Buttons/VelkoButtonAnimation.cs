using Engine.Scene;

namespace Tolvane.UI.Buttons;

/// <summary>Shows a button's states by motion; each state does nothing until a subclass gives it a look.</summary>
public class VelkoButtonAnimation : Component
{
    public virtual void PlayNormalStateAnimation()
    {
    }

    public virtual void PlayHighlightedStateAnimation()
    {
    }

    public virtual void PlayPressedStateAnimation()
    {
    }

    public virtual void PlaySelectedStateAnimation()
    {
    }

    public virtual void PlayDisabledStateAnimation()
    {
    }
}
