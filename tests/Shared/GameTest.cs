using Engine.Hosting.Headless;
using Engine.Scene;

namespace Tests.Shared;

/// <summary>
/// A test with a game of its own, without window, that is gone afterwards. What nobody caught in it fails the test;
/// one that provokes a failure clears <see cref="HeadlessGame.Errors"/> when it has looked at it.
/// </summary>
public abstract class GameTest(HeadlessOptions? options = null) : IDisposable
{
    protected HeadlessGame Game { get; } = new(options);

    /// <summary>Where the test puts its nodes.</summary>
    protected Node Scene => (Game.Host.Stage.ActiveScene ?? Game.Host.Stage.AddScene("Test")).Node;

    protected void Advance(double seconds) => Game.Advance(seconds);

    public virtual void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
        Game.Errors.ThrowIfAny();
    }
}
