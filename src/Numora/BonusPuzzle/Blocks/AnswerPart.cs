using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>A right or wrong answer: its border tells which, for those too who do not see the colour.</summary>
internal sealed record AnswerPart(Tone Face, SKColor Foot, float FootHeight, float Radius, Border Border, bool IsDashed) : Part
{
    private const float Dash = 3.6f;
    private const float Gap = 2.6f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var face = bounds.Above(FootHeight);
        if (FootHeight > 0)
            canvas.FillRound(bounds, Radius, Foot);
        canvas.FillRound(face, Radius, Face);
        if (IsDashed)
            canvas.EdgeRoundDashed(face, Radius, Border.Colour, Border.Width, Dash * Border.Width, Gap * Border.Width);
        else
            canvas.EdgeRound(face, Radius, Border.Colour, Border.Width, Border.Width / 2);
    }
}
