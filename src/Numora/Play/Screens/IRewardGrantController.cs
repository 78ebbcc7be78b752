namespace Numora.Play.Screens;

/// <summary>
/// Takes over when a level is solved: gives the rewards, shows them, and leads on to the next screen. The level screen
/// makes it from a content template, as a child of its own content.
/// </summary>
/// <typeparam name="T">What is known of the solved level: <see cref="SolvedLevel"/> or <see cref="SolvedDay"/>.</typeparam>
internal interface IRewardGrantController<in T>
{
    /// <summary>Gives and records everything at once. Called once for a solved level, even where its screen closes early.</summary>
    void Initialize(T solved);

    /// <summary>Shows it, once nothing else asks for the player's attention.</summary>
    void PlayRewardAnimation();
}

/// <summary>Content keys of the templates.</summary>
internal static class RewardTemplates
{
    public const string Level = "RewardGrantController";
    public const string Day = "DcRewardGrantController";
}
