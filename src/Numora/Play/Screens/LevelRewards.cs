using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;

namespace Numora.Play.Screens;

/// <summary>
/// Makes sure that a solved level gives its rewards exactly once and leads on, whatever fails on the way.
/// </summary>
/// <param name="template">Content key of what gives and shows the rewards.</param>
/// <param name="solved">The level.</param>
/// <param name="parent">Where the rewards are shown.</param>
internal sealed class LevelRewards<T>(string template, T solved, Node parent)
{
    private IRewardGrantController<T>? _controller;
    private bool _isGranted;

    /// <summary>Gives the rewards where nothing can show them.</summary>
    public required Action GrantPlainly { get; init; }

    /// <summary>Opens the next screen where nothing else does.</summary>
    public required Action LeadOn { get; init; }

    public void Grant()
    {
        if (_isGranted)
            return;

        _isGranted = true;
        Try(() => _controller = GameHost.Require().Content.Get<ITemplate>(template)?.Create(parent) as IRewardGrantController<T>);
        if (_controller == null)
            Try(GrantPlainly);
        else if (!Try(() => _controller.Initialize(solved)))
            _controller = null;
    }

    /// <summary>Not where the player has been led elsewhere meanwhile.</summary>
    public void ShowAndLeadOn()
    {
        if (parent.Alive() && (_controller == null || !Try(_controller.PlayRewardAnimation)))
            LeadOn();
    }

    private static bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            return false;
        }
    }
}
