using System.Runtime.CompilerServices;
using Engine.Scene;
using Engine.Timing;
using Numora.Boot;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

/// <summary>Every screen and popup of the game, opened and closed again and again: nothing of it may stay.</summary>
public sealed class ClosedScreenTests : RunningGame
{
    private const int Times = 10;

    /// <summary>These cannot open over another screen, or not by themselves.</summary>
    private static readonly string[] Others = ["NoInternetPopup", "HomeScreen"];

    public static TheoryData<string> Names => [.. ScreenCatalogue.All.Select(template => template.ComponentType.Name).Except(Others)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_closed_screen_is_gone(string name)
    {
        var type = ScreenCatalogue.All.Single(template => template.ComponentType.Name == name).ComponentType;
        var closed = new List<WeakReference>();
        for (var time = 0; time < Times; time++)
            closed.Add(OpenAndClose(type));

        // What workers still did for it comes to its end.
        Game.AdvanceUntil(() => !Workers.AreBusy, 60);
        Game.Advance(1);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        var alive = closed.Select(screen => screen.Target).OfType<object>().Distinct().ToList();
        Assert.True(alive.Count == 0, $"{alive.Count} are still held by {alive.Select(Holder.Find).FirstOrDefault()}");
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
