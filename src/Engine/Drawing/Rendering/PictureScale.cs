namespace Engine.Drawing.Rendering;

/// <summary>
/// Chooses the scale for which a graphic's pictures are made. While something grows, shrinks or is resized with the
/// window, its pictures are drawn scaled; they are made anew a moment after the last change.
/// </summary>
internal sealed class PictureScale
{
    private const double Rest = 0.2;

    private double _now;
    private double _nextRest = double.PositiveInfinity;

    /// <summary>Seconds until something has come to rest and wants pictures of its own scale.</summary>
    public double Left(double now) => _nextRest - now;

    public void BeginFrame(double now)
    {
        _now = now;
        _nextRest = double.PositiveInfinity;
    }

    /// <param name="scale">Pixels for one unit of the graphic now.</param>
    /// <param name="usual">Pixels for one canvas unit.</param>
    public float Choose(Graphic graphic, float scale, float usual)
    {
        ref var shown = ref graphic.Shown;
        if (shown.Scale != scale)
        {
            shown.Scale = scale;
            shown.ScaleSince = _now;
        }

        if (shown.KeptScale == 0)
            shown.KeptScale = ChooseFirst(scale, usual);
        if (MathF.Abs(scale / shown.KeptScale - 1) < 0.001f)
            return shown.KeptScale;
        if (_now >= shown.ScaleSince + Rest || scale / shown.KeptScale is < 0.4f or > 2)
            return shown.KeptScale = scale;

        _nextRest = Math.Min(_nextRest, shown.ScaleSince + Rest);
        return shown.KeptScale;
    }

    /// <summary>What comes into view growing is about to have its usual size.</summary>
    public static float ChooseFirst(float scale, float usual) => scale / usual is > 0.6f and < 1.4f ? usual : scale;
}
