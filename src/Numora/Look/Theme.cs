using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Engine.Drawing;
using Engine.Hosting;
using Numora.Landscapes;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look;

/// <summary>The look of the running game: its style sheet and its drawings. It begins and ends with the game.</summary>
internal sealed class Theme
{
    private static readonly ConditionalWeakTable<GameHost, Theme> Themes = [];

    private readonly string _content;
    private readonly ConcurrentDictionary<string, Drawing> _art = [];
    private DateTime _sheetTime;

    private Theme(GameHost host)
    {
        _content = host.ContentFolder;
        Sheet = ReadSheet();
        Landscapes = new LandscapePictures(() => Sheet);
        host.Life.FocusChanged += focused =>
        {
            if (focused)
                Reload();
        };
    }

    public static Theme Current => Themes.GetValue(GameHost.Require(), host => new Theme(host));

    public static StyleSheet Style => Current.Sheet;

    public PartPictures Pictures { get; } = new();

    public LightPictures Lights { get; } = new();

    public LandscapePictures Landscapes { get; }

    private StyleSheet Sheet { get; set; }

    private string SheetPath => Path.Combine(_content, "style", "tokens.json");

    /// <summary>
    /// Takes up a changed style sheet; screens that are built from then on follow it. Runs by itself when the player
    /// returns to the game.
    /// </summary>
    public void Reload()
    {
        if (File.GetLastWriteTimeUtc(SheetPath) == _sheetTime)
            return;

        try
        {
            Sheet = ReadSheet();
        }
        catch (Exception exception) when (exception is IOException or JsonException)
        {
            GameHost.Report(exception, this);
        }
    }

    /// <summary>Takes all drawings apart before anybody shows them. May run on any thread.</summary>
    public void ReadAllArt()
    {
        foreach (var path in Directory.EnumerateFiles(Path.Combine(_content, "art"), "*.svg"))
            if (Find(Path.GetFileNameWithoutExtension(path)) is { IsGlyph: false } drawing)
                _ = drawing.Plain;
    }

    /// <summary>A drawing of the art folder by its file name, in its own colours.</summary>
    public static Sprite Art(string name) => Current.Find(name).Plain;

    /// <summary>A glyph in the given colour; a drawing that has colours of its own stays as it is.</summary>
    public static Sprite Art(string name, SKColor ink) => Current.Find(name).In(ink);

    /// <summary>A drawing with some of its colours replaced.</summary>
    public static Sprite Art(string name, IReadOnlyDictionary<SKColor, SKColor> colours) =>
        Art(name) is SvgSprite drawing ? drawing.WithColours(colours) : Art(name);

    /// <summary>Where a drawing lies, for those in folders of their own that are not all kept.</summary>
    public static string PathOf(string name) => Path.Combine(Current._content, "art", name + ".svg");

    public static bool IsGlyph(string name) => Current.Find(name).IsGlyph;

    /// <param name="index">After the last chapter the journey begins again.</param>
    public static Chapter Chapter(int index) => Style.Chapters[Math.Max(0, index) % Style.Chapters.Count];

    private Drawing Find(string name) => _art.GetOrAdd(name, _ => new Drawing(Path.Combine(_content, "art", name + ".svg")));

    private StyleSheet ReadSheet()
    {
        _sheetTime = File.GetLastWriteTimeUtc(SheetPath);
        using var file = File.OpenRead(SheetPath);
        return StyleSheet.Parse(file);
    }
}
