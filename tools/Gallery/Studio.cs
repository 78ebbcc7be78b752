using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora;
using Numora.Look;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Boot;

namespace Gallery;

/// <summary>Takes the pictures of a scene at its set moments, without window.</summary>
internal static class Studio
{
    /// <summary>Of the canvas: small files that still show every fault of the size of a hair.</summary>
    private const float Scale = 0.5f;

    /// <param name="scene">What to take.</param>
    /// <param name="size">Of the surface in pixels; half the canvas when not given.</param>
    public static IEnumerable<(string Name, SKImage Picture)> Take(GalleryScene scene, Vector2? size = null)
    {
        using var game = new HeadlessGame(new HeadlessOptions { Size = size ?? Vector2.Round(scene.Canvas * Scale) });
        game.Host.Ending += ProcessWide.Forget;
        Show(scene, game.Host.Stage);
        // They are painted beside the game, which takes real time; the scene's own time begins when they are there.
        game.StandUntil(() => game.Host.Stage.Root.GetAllInChildren<Backdrop>().TrueForAll(backdrop => backdrop.IsPainted));
        var time = 0.0;
        for (var i = 0; i < scene.Moments.Length; i++)
        {
            scene.Play?.Invoke(game, i);
            game.Advance(scene.Moments[i] - time);
            time = scene.Moments[i];
            game.Errors.ThrowIfAny();
            yield return (scene.Moments.Length == 1 ? scene.Name : $"{scene.Name}-{i + 1}", game.Host.Renderer.Capture());
        }
    }

    /// <summary>A fresh page with the scene on it.</summary>
    public static SceneRoot Show(GalleryScene scene, Stage stage)
    {
        stage.WideReference = scene.IsWide ? NumoraGame.WideCanvas : null;
        var root = stage.AddScene(scene.Name);
        var page = Node.Filling("Page", root.Node);
        page.Add<Engine.Drawing.Image>(image => image.Colour = Theme.Style.Colour.Cream);
        scene.Build(page);
        return root;
    }
}
