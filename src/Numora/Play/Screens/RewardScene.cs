using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;

namespace Numora.Play.Screens;

/// <summary>
/// Hands a solved level, which is paid by then, to what shows its rewards, and makes sure that the player gets on, whatever
/// fails there.
/// </summary>
/// <param name="template">Content key of what shows the rewards.</param>
/// <param name="parent">Where they are shown.</param>
/// <param name="leadOn">Opens the next screen where nothing else does.</param>
internal sealed class RewardScene<TLevel, TReward>(string template, Node parent, Action leadOn)
{
    private IRewardGrantController<TLevel, TReward>? _controller;

    public void Prepare(TLevel level, TReward reward) => Guard.Run(() =>
    {
        var controller = GameHost.Require().Content.Get<ITemplate>(template)?.Create(parent) as IRewardGrantController<TLevel, TReward>;
        controller?.Initialize(level, reward);
        _controller = controller;
    });

    /// <summary>Does nothing once the player has been led elsewhere.</summary>
    public void PlayAndLeadOn()
    {
        if (parent.Alive() && (_controller == null || !Guard.Run(_controller.PlayRewardAnimation)))
            leadOn();
    }
}
