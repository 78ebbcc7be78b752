using Engine.Drawing;

namespace Engine.Input;

/// <summary>Catches the pointer over its rectangle and shows nothing.</summary>
public class HitArea : Graphic
{
    protected internal override void Draw(in DrawContext context)
    {
    }
}
