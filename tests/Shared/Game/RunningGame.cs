using System.Numerics;
using Engine.Hosting.Headless;
using Numora.Home;
using Playtest;
using Tests.Shared;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.House;
using Tolvane.Network;
using Tolvane.Screens;

namespace Numora.Tests;

/// <summary>The whole game, started and at its home screen. The window is small, so that drawing takes no time.</summary>
public abstract class RunningGame : GameTest
{
    protected const float Shrunk = 0.25f;

    private readonly GameLog _log = GameLog.Listen();

    protected RunningGame(float width = 1179, float height = 2556, string? folder = null)
        : base(new HeadlessOptions { Size = new Vector2(width, height) * Shrunk, DataFolder = folder })
    {
        HouseAds.Answer = Films;
        if (Services is { } services)
            ServiceSettings.Current = services;
        Game.SkipFirstSteps();
        Game.StartNumora();
        Game.Advance(1);
    }

    /// <summary>What the game only logged is a failure too.</summary>
    public override void Dispose()
    {
        Game.Finish(Dudodu.WhenDelivered());
        base.Dispose();
        Assert.Empty(_log.TakeFailures());
    }

    /// <summary>Without films nothing is offered for them. Those who want some say so.</summary>
    protected virtual HouseAnswer Films => HouseAnswer.None;

    /// <summary>For what the shipped settings leave off.</summary>
    protected virtual ServiceSettings? Services => null;

    protected static T Get<T>()
        where T : class =>
        DependencyProvider.TryGetInstance<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is not there.");

    /// <summary>Does what makes the game begin anew, and waits for its home screen.</summary>
    protected void Restart(Action cause)
    {
        var run = Get<SignalBus>();
        cause();
        Game.AdvanceUntil(() => DependencyProvider.TryGetInstance<SignalBus>() is { } next && next != run && ScreenManager.GetTopScreen() is HomeScreen);
        Settle();
    }

    /// <summary>What was logged as a failure so far, for tests that provoke one.</summary>
    protected IReadOnlyList<string> TakeFailures()
    {
        Game.Finish(Dudodu.WhenDelivered());
        return [.. _log.TakeFailures()];
    }

    /// <summary>Waits until nothing opens or closes any more.</summary>
    protected void Settle() => Game.Advance(1);
}
