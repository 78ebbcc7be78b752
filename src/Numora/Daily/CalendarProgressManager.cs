using Tolvane.Core;

namespace Numora.Daily;

/// <summary>The days of the daily challenge. None for now.</summary>
internal sealed class CalendarProgressManager : BaseManager, IFeatureToCome;
