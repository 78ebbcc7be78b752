using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.UI.Widgets;

namespace Numora.Screens.TopBars;

/// <summary>For makers: the slowest frames of the last seconds as a rate, and how much was drawn.</summary>
internal static class FrameRate
{
    private const float Width = 150;
    private const float Height = 40;

    public static FPSAndDrawCallsCounter Make(Node parent, float x, float y)
    {
        var plate = Surfaces.Part(parent, Parts.Chip, x, y, Width, Height).Node;
        plate.Name = "FrameRate";
        var rate = Texts.Centred(plate, "", Lettering.Count(26), -Width / 4, Height / 2, Width / 2).Raw();
        var drawn = Texts.Centred(plate, "", Lettering.Count(26), Width / 4, Height / 2, Width / 2).Raw();
        return plate.Add(new FPSAndDrawCallsCounter { FpsText = rate, DrawCallsText = drawn });
    }
}
