using Engine.Hosting;
using Numora.Board;

namespace Numora.Play.Screens;

/// <summary>Adds the time in front of a board to its record. Every stretch of time counts once.</summary>
internal sealed class BoardClock
{
    private LevelProgressData? _record;
    private double _start;

    /// <summary>Whole seconds that are not counted yet.</summary>
    public int Seconds => _record == null ? 0 : (int)(Now - _start);

    private static double Now => GameHost.Require().Clock.Time;

    public void Start(LevelProgressData record) => (_record, _start) = (record, Now);

    public void Bank()
    {
        var seconds = Seconds;
        _record?.AddTimeSpentOnGameBoardInSeconds(seconds);
        _start += seconds;
    }
}
