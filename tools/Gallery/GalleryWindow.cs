/*
 * Shows one scene at a time in a real window and turns the pages by key. Open creates the host,
 * registers Turn as a key handler and shows the first scene before the window runs; each turn then
 * unloads the shown scene and builds the next.
 */
using Engine.Hosting;
using Engine.Input;
using Engine.Scene;
using Engine.Windowing;
using Numora.Look;

namespace Gallery;

/// <summary>The scenes in a real window, to try out by hand.</summary>
internal sealed class GalleryWindow(GameHost host, IReadOnlyList<GalleryScene> scenes)
{
    private SceneRoot? _shown;
    private int _page;

    public static bool Open(IReadOnlyList<GalleryScene> scenes)
    {
        var folder = Path.Combine(Path.GetTempPath(), "numora-gallery");
        using var host = new GameHost(new HostOptions { DataFolder = folder });
        var window = new GalleryWindow(host, scenes);
        host.Input.KeyHandlers.Add(window.Turn);
        window.Show();
        return GameWindow.Run(host, new WindowOptions("Numora gallery", "numora-gallery"));
    }

    private bool Turn(KeyPress key)
    {
        // Null marks a key that is not handled here; 0 stays on the page but builds it anew.
        var step = key.Key switch { Key.Right => 1, Key.Left => -1, Key.F5 => 0, _ => (int?)null };
        if (step == null)
            return false;

        // Adding the count keeps the remainder from being negative: with 5 scenes, left from page
        // 0 gives (0 - 1 + 5) % 5 = 4.
        _page = (_page + step.Value + scenes.Count) % scenes.Count;
        Theme.Current.Reload();
        Show();
        return true;
    }

    private void Show()
    {
        if (_shown != null)
            host.Stage.Unload(_shown);
        _shown = Studio.Show(scenes[_page], host.Stage);
        Console.WriteLine(scenes[_page].Name);
    }
}
