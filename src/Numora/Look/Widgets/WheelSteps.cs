using Engine.Input;

namespace Numora.Look.Widgets;

/// <summary>Counts pages to turn by wheel: it moves by whole notches, a touch pad by small parts of one.</summary>
internal struct WheelSteps
{
    private float _turned;

    /// <summary>1 for the next page, -1 for the former, mostly 0.</summary>
    public int Count(PointerEvent e)
    {
        var turn = e.Scroll.X - e.Scroll.Y;
        _turned = _turned * turn < 0 ? turn : _turned + turn;
        if (Math.Abs(_turned) < 1)
            return 0;

        var step = Math.Sign(_turned);
        _turned = 0;
        return step;
    }
}
