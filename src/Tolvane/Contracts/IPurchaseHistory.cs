using Tolvane.Core;

namespace Tolvane.Contracts;

/// <summary>The store's answers for telemetry, which the store names in turn.</summary>
public interface IPurchaseHistory : IManager
{
    /// <summary>US dollars that all purchases together have brought.</summary>
    double GetTotalIapRevenue();
}
