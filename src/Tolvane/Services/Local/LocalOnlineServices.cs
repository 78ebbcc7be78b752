namespace Tolvane.Services.Local;

/// <summary>
/// The account is the random id that the installation keeps with the player's data. It needs no server, so the first
/// start waits for nobody, online or not.
/// </summary>
internal sealed class LocalOnlineServices : IOnlineServices
{
    public bool IsSignedIn { get; private set; }

    public Task InitializeAsync(string environment)
    {
        IsSignedIn = true;
        return Task.CompletedTask;
    }

    public Task SignInAnonymouslyAsync() => Task.CompletedTask;
}
