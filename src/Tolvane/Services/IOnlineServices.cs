namespace Tolvane.Services;

/// <summary>A platform on which the player has an account without a name.</summary>
internal interface IOnlineServices
{
    /// <summary>Known after <see cref="InitializeAsync"/>.</summary>
    bool IsSignedIn { get; }

    Task InitializeAsync(string environment);

    Task SignInAnonymouslyAsync();
}
