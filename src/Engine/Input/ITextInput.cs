using System.Numerics;

namespace Engine.Input;

/// <summary>The window's side of typing: input methods and screen keyboards run only while a text is edited.</summary>
public interface ITextInput
{
    /// <summary>Typing begins, or its place has changed.</summary>
    /// <param name="min">Lower left corner of the edited line on the canvas, y up.</param>
    /// <param name="size">Size of the line.</param>
    /// <param name="caret">Distance of the caret from the left edge; candidate lists open there.</param>
    void Begin(Vector2 min, Vector2 size, float caret);

    void End();
}
