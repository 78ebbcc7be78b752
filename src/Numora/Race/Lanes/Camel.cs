using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Hosting;
using Engine.Scene;
using Numora.Look;
using SkiaSharp;

namespace Numora.Race.Lanes;

internal sealed class Camel : Component
{
    private const int Pictures = 6;

    /// <summary>After so many a foot comes down.</summary>
    private const int PicturesOfStep = 3;

    /// <summary>What a standing foot moves back from one picture to the next.</summary>
    private const float WayPerPicture = 11.25f;

    private static readonly SKColor Cloth = new(0xE0, 0x65, 0x4E);
    private static readonly SKColor ClothDeep = new(0xA8, 0x3A, 0x2A);

    private float _begin;
    private int _steps;
    private int _ready;

    /// <summary>One for each lane; the first is as drawn.</summary>
    public static IReadOnlyList<IReadOnlyDictionary<SKColor, SKColor>> Blankets { get; } =
    [
        new Dictionary<SKColor, SKColor>(),
        Blanket(new(0x2F, 0x87, 0xBA), new(0x17, 0x4F, 0x74)),
        Blanket(new(0x7B, 0x63, 0xCC), new(0x45, 0x32, 0x89)),
        Blanket(new(0x2E, 0x9C, 0x80), new(0x0F, 0x5A, 0x48)),
        Blanket(new(0xB0, 0x52, 0x7E), new(0x6E, 0x2A, 0x4C)),
    ];

    public required Image Picture { get; init; }

    /// <summary>Behind the feet.</summary>
    public required ParticleEmitter Dust { get; init; }

    public required int Lane { get; init; }

    public static Sprite Standing(int lane) => Theme.Art("camel-idle", Blankets[lane]);

    /// <summary>Moves without walking.</summary>
    /// <param name="share">Of the way, which is the parent.</param>
    public void Stand(float share)
    {
        (_begin, _steps) = (share, 0);
        Place(share);
        Picture.Sprite = Standing(Lane);
    }

    /// <summary>The steps follow the way, so that no foot slides. Answers whether one has come down.</summary>
    public bool Walk(float share)
    {
        Place(share);
        var pictures = (int)MathF.Floor((share - _begin) * Node.Parent!.Rect.Width / WayPerPicture);
        Picture.Sprite = Walking((pictures % Pictures + Pictures) % Pictures);
        var former = _steps;
        _steps = pictures / PicturesOfStep;
        return _steps > former;
    }

    /// <summary>Reads the pictures before they are needed, one a frame over all lanes: together they would be felt.</summary>
    protected override void OnUpdate()
    {
        if (_ready < Pictures && GameHost.Require().Clock.FrameCount % Blankets.Count == Lane)
            Walking(_ready++);
    }

    private Sprite Walking(int picture) => Theme.Art($"camel-walk-{picture + 1}", Blankets[Lane]);

    private void Place(float share) => Node.Rect.AnchorMin = Node.Rect.AnchorMax = new(share, 1);

    private static Dictionary<SKColor, SKColor> Blanket(SKColor cloth, SKColor deep) => new() { [Cloth] = cloth, [ClothDeep] = deep };
}
