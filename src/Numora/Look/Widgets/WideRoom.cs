using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Numora.Look.Widgets;

/// <summary>
/// Heights on the screens of a wide window: those of the canvas above a banner. Without one, all that is placed by them stands
/// in the middle of what there is.
/// </summary>
internal static class WideRoom
{
    public const float Middle = 676;

    /// <summary>Lists of cards are laid out for this frame. Wider ones widen the cards; in narrower ones the whole list is smaller.</summary>
    public const float ListWidth = 2184;

    private const float BannerHalf = 44;

    /// <summary>Places a part below the first row.</summary>
    /// <param name="rect">Of a child of something as large as the screen's content.</param>
    /// <param name="x">From the middle.</param>
    /// <param name="y">Of the part's middle, from the upper edge of the canvas.</param>
    public static Rect2D Below(this Rect2D rect, float x, float y, float width, float height) =>
        rect.Centre(x, Up(y), width, height);

    /// <summary>The same, in the present size.</summary>
    public static Rect2D Below(this Rect2D rect, float x, float y) => rect.Centre(x, Up(y));

    /// <summary>From the content's middle to a height of the canvas.</summary>
    public static float Up(float y) => Middle - y;

    public static float ListScale(float frame) => Math.Min(1, frame / ListWidth);

    /// <summary>Where a light on the background belongs behind what stands at that height.</summary>
    public static float Behind(float y) =>
        DependencyProvider.TryGetInstance<GameCallbacksHandler>()?.BannerState == true ? y : y + BannerHalf;
}
