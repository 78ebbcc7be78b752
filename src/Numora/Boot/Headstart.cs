using Engine.Drawing;
using Engine.Timing;
using Newtonsoft.Json.Linq;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Boot;

/// <summary>
/// Much of a start is the first use of code. While the window opens, another thread uses what the first picture needs,
/// so that the game's own thread finds it ready. Nothing of it is kept.
/// </summary>
internal static class Headstart
{
    public static void Begin(string contentFolder)
    {
        Workers.Run(() => SKTypeface.Default);
        Workers.Run(() => UseWhatTheSplashNeeds(contentFolder));
    }

    private static void UseWhatTheSplashNeeds(string contentFolder)
    {
        try
        {
            using var sheet = File.OpenRead(Path.Combine(contentFolder, "style", "tokens.json"));
            StyleSheet.Parse(sheet);
            Sprite.Load(Path.Combine(contentFolder, "art", "wordmark.svg"));
            JObject.Parse("{\"a\": 1}").ToObject<Dictionary<string, int>>();
        }
        catch (Exception)
        {
            // The start itself will say what is missing or broken.
        }
    }
}
