using Engine.Drawing;
using Engine.Timing;
using Numora.Look;
using SkiaSharp;

namespace Numora.Jigsaw.Pictures;

/// <summary>
/// The picture of a puzzle. A rich drawing takes up to a quarter of a second, so it is drawn once, beside the game, and
/// everything that shows it works with the result.
/// </summary>
/// <param name="name">Of the drawing, in the folder of these pictures.</param>
internal sealed class JigsawDrawing(string name)
{
    /// <summary>As large as it is ever shown.</summary>
    private const int LargeSize = 1080;
    private const int SmallSize = 336;

    private readonly Drawn _large = new(LargeSize);
    private readonly Drawn _small = new(SmallSize);

    public Task<Sprite> Load() => _large.Load(name);

    /// <summary>For thumbnails.</summary>
    public Task<Sprite> LoadSmall() => _small.Load(name);

    /// <summary>In one size. It is forgotten when nobody shows it any more.</summary>
    private sealed class Drawn(int size)
    {
        private WeakReference<Sprite>? _kept;
        private Task<Sprite>? _underWay;

        public async Task<Sprite> Load(string name)
        {
            if (_kept?.TryGetTarget(out var kept) == true)
                return kept;

            var path = Theme.PathOf("jigsaw/" + name);
            try
            {
                var picture = await (_underWay ??= Workers.Run(() => Draw(path)));
                _kept = new WeakReference<Sprite>(picture);
                return picture;
            }
            finally
            {
                _underWay = null;
            }
        }

        private Sprite Draw(string path)
        {
            using var surface = SKSurface.Create(new SKImageInfo(size, size, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
            Sprite.Load(path).Draw(surface.Canvas, SKRect.Create(size, size), SKColors.White, 1);
            return new BitmapSprite(surface.Snapshot()) { Name = Path.GetFileNameWithoutExtension(path) };
        }
    }
}
