namespace Tolvane.Updates;

/// <summary>A store that updates its games while they run.</summary>
internal interface IAppUpdates
{
    /// <summary>The version code that the store offers; null where it does not say.</summary>
    Task<int?> GetAvailableVersion();

    /// <summary>Installs the update over the running game. Answers false when that failed, not when the player declined.</summary>
    Task<bool> UpdateNow();
}

/// <summary>The desktop has no such store.</summary>
internal sealed class NoAppUpdates : IAppUpdates
{
    public Task<int?> GetAvailableVersion() => Task.FromResult<int?>(null);

    public Task<bool> UpdateNow() => Task.FromResult(false);
}
