/*
 * Starts the game three times, each on a fresh virtual screen, runs the same steps on each, and
 * exits with 0 when all passed, 1 when any failed and 2 on wrong arguments.
 */
using WindowCheck;

if (args is not [var program])
{
    Console.WriteLine("""
        Starts the built game in a real window on a virtual screen, with both kinds of OpenGL context, and in full screen.
        Needs Xvfb and xdotool.

          dotnet run --project tools/WindowCheck -- src/Numora/bin/Release/net10.0/Numora.dll
        """);
    return 2;
}

var (passed, failed) = (0, 0);
foreach (var (kind, egl, isFull) in new[] { ("GLX", false, false), ("EGL", true, false), ("full screen", false, true) })
{
    var before = failed;
    using var screen = new VirtualScreen();
    await screen.Open();
    // Declared after the screen, so it is disposed first, while its display still exists.
    using var game = new GameProcess(program, screen.Display, egl, isFull);
    foreach (var (name, run) in new Check(screen, game, isFull).Steps)
    {
        // A failed step does not end the round; the later ones still run and count.
        var holds = await run();
        Console.WriteLine($"{(holds ? "passed" : "FAILED")}: {kind}: {name}");
        _ = holds ? passed++ : failed++;
    }

    if (failed > before)
        Console.WriteLine(game.Log);
}

Console.WriteLine($"window: {passed} passed, {failed} failed");
return failed == 0 ? 0 : 1;
