/*
 * Carries the element that a showing step has made to the step that later hides it, together with
 * the screen channel that tells where to draw. The four sealed kinds add nothing of their own;
 * they differ only in type.
 */
using Engine.Scene;
using Tolvane.Screens;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Something that one step shows and another one hides.</summary>
public abstract class ShownElementChannel : VelkoActionChannel
{
    private VelkoActionElement? _shown;

    public ZumScreenActionChannel? ZumScreenActionChannel { get; init; }

    /// <summary>Null once it has gone.</summary>
    public VelkoActionElement? Shown
    {
        get => _shown.Alive() ? _shown : null;
        set => _shown = value;
    }

    internal ZumScreen? CurrentScreen => ZumScreenActionChannel?.CurrentScreen;
}

public sealed class BlackOverlayActionChannel : ShownElementChannel;

public sealed class SpotlightActionChannel : ShownElementChannel;

public sealed class ElementActionChannel : ShownElementChannel;

public sealed class ToasterActionChannel : ShownElementChannel;
