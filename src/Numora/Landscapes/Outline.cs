/*
 * Collects lines, curves and rounded bars in a path builder while keeping track of the pen, so
 * that Across, Down and Onward can be given fewer coordinates. The drawing calls change this
 * object and return it, so a result may be ignored, as in a loop. Finish ends its use.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>Builds a path in one chain of calls.</summary>
internal sealed class Outline
{
    private readonly SKPathBuilder _builder = new();
    /// <summary>
    /// Bar and Close leave these as they were, so begin a new contour with Move before using
    /// Across, Down or Onward.
    /// </summary>
    private double _x, _y, _controlX, _controlY;

    public static Outline From(double x, double y) => new Outline().Move(x, y);

    public Outline Move(double x, double y)
    {
        _builder.MoveTo((float)x, (float)y);
        return At(x, y);
    }

    public Outline Line(double x, double y)
    {
        _builder.LineTo((float)x, (float)y);
        return At(x, y);
    }

    /// <summary>A level line to <paramref name="x"/>.</summary>
    public Outline Across(double x) => Line(x, _y);

    /// <summary>An upright line to <paramref name="y"/>.</summary>
    public Outline Down(double y) => Line(_x, y);

    public Outline Bend(double controlX, double controlY, double x, double y)
    {
        _builder.QuadTo((float)controlX, (float)controlY, (float)x, (float)y);
        return At(x, y);
    }

    public Outline Curve(double x1, double y1, double x2, double y2, double x, double y)
    {
        _builder.CubicTo((float)x1, (float)y1, (float)x2, (float)y2, (float)x, (float)y);
        // At resets the control point to the pen, so the real one must be stored afterwards.
        // Onward mirrors it: an end at (100, 50) with control (80, 50) gives (120, 50).
        At(x, y);
        (_controlX, _controlY) = (x2, y2);
        return this;
    }

    /// <summary>Goes on from the last curve without a corner.</summary>
    public Outline Onward(double x2, double y2, double x, double y) =>
        Curve(2 * _x - _controlX, 2 * _y - _controlY, x2, y2, x, y);

    public Outline Bar(double x, double y, double width, double height, double radius)
    {
        _builder.AddRoundRect(SKRect.Create((float)x, (float)y, (float)width, (float)height), (float)radius, (float)radius);
        return this;
    }

    public Outline Close()
    {
        _builder.Close();
        return this;
    }

    /// <summary>Hands over the path; the outline is used up.</summary>
    public SKPath Finish()
    {
        // The path is detached before the builder is disposed.
        using (_builder)
            return _builder.Detach();
    }

    /// <summary>
    /// With the control point on the pen, Onward after a move, line or bend starts from a control
    /// point at the pen itself.
    /// </summary>
    private Outline At(double x, double y)
    {
        (_x, _y, _controlX, _controlY) = (x, y, x, y);
        return this;
    }
}
