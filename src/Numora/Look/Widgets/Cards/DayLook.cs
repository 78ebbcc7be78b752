namespace Numora.Look.Widgets;

/// <summary>What a day of the calendar can be.</summary>
internal enum DayLook { Open, Future, Selected, Done }
