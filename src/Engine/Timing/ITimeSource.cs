namespace Engine.Timing;

/// <summary>Where wall clock and running time come from; tests give their own.</summary>
public interface ITimeSource
{
    DateTimeOffset Now { get; }

    TimeZoneInfo Zone { get; }

    double Realtime { get; }
}
