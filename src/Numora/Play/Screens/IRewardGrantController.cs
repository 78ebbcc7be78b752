namespace Numora.Play.Screens;

/// <summary>
/// Takes over when a level is solved and paid: shows the rewards and leads on to the next screen. The level screen makes it
/// from a content template, as a child of its own content.
/// </summary>
/// <typeparam name="TLevel">What is known of the solved level.</typeparam>
/// <typeparam name="TReward">What it was worth.</typeparam>
internal interface IRewardGrantController<in TLevel, in TReward>
{
    void Initialize(TLevel solved, TReward reward);

    /// <summary>Shows it, once nothing else asks for the player's attention.</summary>
    void PlayRewardAnimation();
}

/// <summary>Content keys of the templates.</summary>
internal static class RewardTemplates
{
    public const string Level = "RewardGrantController";
    public const string Day = "DcRewardGrantController";
}
