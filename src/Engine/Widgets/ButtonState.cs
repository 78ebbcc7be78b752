namespace Engine.Widgets;

public enum ButtonState
{
    Normal,
    Highlighted,
    Pressed,

    /// <summary>Has the keyboard's focus.</summary>
    Selected,
    Disabled,
}
