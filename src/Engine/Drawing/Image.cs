using SkiaSharp;

namespace Engine.Drawing;

public enum ImageType
{
    Simple,

    /// <summary>Corners keep their size (<see cref="Image.Border"/>), edges and middle stretch.</summary>
    Sliced,
    Tiled,

    /// <summary>Only the part up to <see cref="Image.FillAmount"/> shows.</summary>
    Filled,
}

public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial360,
}

/// <summary>A picture, or without one a plain coloured rectangle.</summary>
public sealed partial class Image : Graphic
{
    private Sprite? _sprite;
    private float _fillAmount = 1;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;

            _sprite = value;
            Redraw();
        }
    }

    public ImageType Type { get; set; }

    public bool PreserveAspect { get; set; }

    /// <summary>Corner sizes of a sliced picture in canvas units: left, top, right, bottom.</summary>
    public SKRect Border { get; set; }

    public FillMethod FillMethod { get; set; }

    /// <summary>Degrees clockwise from the top at which a radial fill begins.</summary>
    public float FillStart { get; set; }

    public bool FillClockwise { get; set; } = true;

    public float FillAmount
    {
        get => _fillAmount;
        set
        {
            var amount = Math.Clamp(value, 0, 1);
            if (_fillAmount == amount)
                return;

            _fillAmount = amount;
            Redraw();
        }
    }

}
