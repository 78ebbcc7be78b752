using Engine.Drawing;
using Engine.Running;
using SkiaSharp;

namespace Engine.Typography;

/// <summary>The pictures that stand in texts by number.</summary>
internal sealed class InlinePictures(string folder)
{
    private const int VideoDisabled = 6;
    private static readonly SKColor DisabledInk = SKColor.Parse("#AFA5A8");
    private static readonly string[] Names = ["coin", "heart", "clock", "lock", "star", "video", "video", "flame"];

    private readonly Sprite?[] _loaded = new Sprite?[Names.Length];
    private readonly bool[] _failed = new bool[Names.Length];

    /// <summary>Null, with one line in the log, for a number or file that does not exist.</summary>
    /// <param name="ink">Colour of glyphs, so that they match the text around them.</param>
    public Sprite? Find(int number, SKColor ink)
    {
        if (number < 0 || number >= Names.Length || _failed[number])
            return null;

        var picture = _loaded[number] ??= Load(number);
        return picture?.WithInk(number == VideoDisabled ? DisabledInk : ink.WithAlpha(255));
    }

    private Sprite? Load(int number)
    {
        try
        {
            return Sprite.Load(Path.Combine(folder, $"{Names[number]}.svg"));
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            _failed[number] = true;
            Part<IErrorSink>.Current?.Log($"The picture '{Names[number]}' of a text cannot be read: {exception.Message}");
            return null;
        }
    }
}
