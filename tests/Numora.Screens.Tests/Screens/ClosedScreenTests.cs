using System.Runtime.CompilerServices;
using Engine.Scene;
using Engine.Timing;
using Numora.Boot;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

/// <summary>Every screen and popup of the game, opened and closed again and again: nothing of it may stay.</summary>
public sealed class ClosedScreenTests : RunningGame
{
    private const int Times = 3;

    /// <summary>These cannot open over another screen, or not by themselves.</summary>
    private static readonly string[] Others = ["NoInternetPopup", "HomeScreen"];

    [Fact]
    public void A_closed_screen_is_gone()
    {
        var types = ScreenCatalogue.All.Select(template => template.ComponentType).Where(type => !Others.Contains(type.Name));
        var closed = types.SelectMany(type => Enumerable.Range(0, Times).Select(_ => OpenAndClose(type))).ToList();

        // What workers still did for them comes to its end.
        Game.AdvanceUntil(() => !Workers.AreBusy, 60);
        Game.Advance(1);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        var alive = closed.Select(screen => screen.Target).OfType<object>().DistinctBy(screen => screen.GetType());
        Assert.Empty(alive.Select(screen => $"{screen.GetType().Name} is still held by {Holder.Find(screen)}"));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference OpenAndClose(Type type)
    {
        var opening = ScreenManager.OpenPopupByTypeAsync(type, EveryScreenTests.Arguments.GetValueOrDefault(type)?.Invoke() ?? new ZumScreenData());
        Game.Finish(opening);
        var screen = opening.GetAwaiter().GetResult()!.Screen;
        Game.Advance(1);
        screen.Close();
        Game.Advance(1);
        Assert.True(!screen.Alive() || !screen.Node.ActiveInHierarchy);
        return new WeakReference(screen);
    }
}
