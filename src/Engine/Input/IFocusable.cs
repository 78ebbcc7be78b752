using Engine.Scene;

namespace Engine.Input;

/// <summary>A component that the keyboard can reach.</summary>
public interface IFocusable
{
    bool CanFocus { get; }

    /// <summary>Enter goes here while nothing has the focus.</summary>
    bool IsDefault => false;

    void OnFocusChanged(bool focused);

    /// <summary>Answers whether the key was used; if not, it moves the focus or goes to shortcuts.</summary>
    bool OnKey(KeyPress press);
}

/// <summary>Takes typed text while it has the focus.</summary>
public interface ITextTarget
{
    void OnText(string text);

    /// <param name="text">Unfinished text of an input method; empty when that has ended.</param>
    /// <param name="caret">The input method's caret in it, in characters.</param>
    void OnComposition(string text, int caret);
}

/// <summary>Can bring a node of its content into view.</summary>
public interface IReveals
{
    /// <param name="node">Of its content.</param>
    void Reveal(Node node);
}
