/*
 * Opens and closes each catalogued screen ten times and then asks the garbage collector whether
 * any of the instances is still alive. OpenAndClose hands back only a weak reference, so the test
 * itself keeps no screen. For a screen that is still held, the message includes what Holder.Find
 * reports.
 */
using System.Runtime.CompilerServices;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;
using Numora.Boot;
using Numora.Play.Screens;
using Tests.Shared;
using Tolvane.Screens;

namespace Numora.Tests.Boot;

/// <summary>Every screen and popup of the game, opened and closed again and again: nothing of it may stay.</summary>
public sealed class ClosedScreenTests() : GameTest(new HeadlessOptions { Size = new(118, 256) })
{
    private const int Times = 10;

    /// <summary>These cannot open over another screen, or not by themselves.</summary>
    private static readonly string[] Others = ["NoInternetPopup", "HomeScreen"];

    /// <summary>What a screen cannot open without.</summary>
    private static readonly Dictionary<string, Func<ZumScreenData>> Data = new()
    {
        [nameof(ModeGameplayScreen)] = () => new ModeGameplayScreenData(0, LevelMode.Relax, isRestart: false),
    };

    // Taken from the catalogue, so a newly catalogued screen is tested without a change here,
    // unless it is named in Others.
    public static TheoryData<string> Names => [.. ScreenCatalogue.All.Select(template => template.ComponentType.Name).Except(Others)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_closed_screen_is_gone(string name)
    {
        Game.SkipFirstSteps();
        NumoraGame.Start(Game.Host);
        Game.AdvanceUntil(() => Game.FindAll("HOME").Exists(Game.IsReachable));
        var template = ScreenCatalogue.All.Single(template => template.ComponentType.Name == name);
        var closed = new List<WeakReference>();
        for (var time = 0; time < Times; time++)
            closed.Add(OpenAndClose(template.ComponentType));

        // The second collection takes what the first had to leave for its finalizer.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        // A screen kept in memory may come back as the same instance each time. Its ten references
        // then count as one, which is what the limit of 1 allows.
        var alive = closed.Select(screen => screen.Target).OfType<object>().Distinct().ToList();
        Assert.True(alive.Count <= (template.KeepInMemory ? 1 : 0), $"{alive.Count} are still held by {alive.Select(Holder.Find).FirstOrDefault()}");
    }

    // Inlined, the locals could live on in the caller's frame and keep the last screen from being
    // collected.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference OpenAndClose(Type type)
    {
        var opening = ScreenManager.OpenPopupByTypeAsync(type, Data.GetValueOrDefault(type.Name)?.Invoke());
        Game.Finish(opening);
        var screen = opening.GetAwaiter().GetResult()!.Screen;
        Game.Advance(1);
        screen.Close();
        Game.Advance(1);
        // A closed screen may be destroyed or merely hidden, and either will do here.
        Assert.True(!screen.Alive() || !screen.Node.ActiveInHierarchy);
        return new WeakReference(screen);
    }
}
