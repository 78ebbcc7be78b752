/*
 * Prints what an idle game costs, in memory and in layouts and redraws, as indented lines among
 * the output of a script.
 */
using Engine.Hosting.Headless;

namespace Playtest;

/// <summary>What the game costs while nobody does anything.</summary>
internal static class Upkeep
{
    private const long Megabyte = 1 << 20;

    public static void TellMemory()
    {
        // The second collection frees the objects whose finalizers have run after the first.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Console.WriteLine($"  {GC.GetTotalMemory(false) / Megabyte} MB of objects, {Environment.WorkingSet / Megabyte} MB in all");
    }

    public static void TellIdleSecond(HeadlessGame game)
    {
        var host = game.Host;
        // The counters run on, so the growth over the 60 steps is what gets printed.
        var (layouts, draws) = (host.Layout.LayoutCount, host.Renderer.DrawCount);
        for (var frame = 0; frame < 60; frame++)
            game.Step();
        Console.WriteLine($"  {host.Layout.LayoutCount - layouts} layouts, {host.Renderer.DrawCount - draws} redraws");
    }
}
