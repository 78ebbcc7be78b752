using System.Numerics;
using Engine.Input;
using Engine.Scene;

namespace Engine.Hosting.Headless;

/// <summary>What a player does. Positions are canvas units from the lower left corner, y up.</summary>
public sealed partial class HeadlessGame
{
    private const double PressSeconds = 0.05;

    public IInputFeed Feed => Host.Input.Feed;

    public void Tap(Vector2 position)
    {
        Feed.PointerMoved(0, position, isMouse: true);
        Feed.PointerPressed(0, position, isMouse: true);
        Advance(PressSeconds);
        Feed.PointerReleased(0, position, isMouse: true);
        Step();
    }

    public void Tap(Node node) => Tap(Centre(node));

    /// <summary>Taps what shows the text, or the node of that name or path.</summary>
    public void Tap(string textOrPath) => Tap(Find(textOrPath));

    public void Drag(Node from, Node to, double seconds = 0.3) => Drag(Centre(from), Centre(to), seconds);

    public void Drag(Vector2 from, Vector2 to, double seconds = 0.3)
    {
        Press(from);
        MoveTo(from, to, seconds);
        Release(to);
    }

    /// <summary>Puts the pointer down and leaves it there.</summary>
    public void Press(Vector2 position)
    {
        Feed.PointerMoved(0, position, isMouse: true);
        Feed.PointerPressed(0, position, isMouse: true);
        Step();
    }

    /// <summary>Moves the pointer evenly, in one event a frame.</summary>
    public void MoveTo(Vector2 from, Vector2 to, double seconds = 0.3)
    {
        var frames = Math.Max(1, (int)Math.Round(seconds / FrameSeconds));
        for (var frame = 1; frame <= frames; frame++)
        {
            Feed.PointerMoved(0, Vector2.Lerp(from, to, frame / (float)frames), isMouse: true);
            Step();
        }
    }

    public void Release(Vector2 position)
    {
        Feed.PointerReleased(0, position, isMouse: true);
        Step();
    }

    public void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Feed.KeyDown(key, modifiers);
        Step();
        Feed.KeyUp(key, modifiers);
        Step();
    }

    public void Type(string text)
    {
        Feed.TextEntered(text);
        Step();
    }

    public static Vector2 Centre(Node node) => node.Rect.WorldCentre.AsVector2();
}
