using Tolvane.Core;

namespace Tolvane.Contracts;

/// <summary>Tells where an installation came from.</summary>
public abstract class MMPManager : BaseManager
{
    /// <param name="action">What the device reports.</param>
    /// <param name="jsonData">Its payload.</param>
    public abstract void OnReceiveCallback(string action, string jsonData);
}
