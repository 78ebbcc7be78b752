using Engine.Motion;
using Numora.Screens;

namespace Numora.BonusPuzzle.Popups;

/// <summary>Says what comes, and goes by itself.</summary>
internal sealed class BonusPuzzleIntroPopup : QuorrelPopup
{
    private const float Seconds = 2;

    public override void PostShow() => Tween.Wait(this, Seconds).OnComplete(() => Close());

    /// <summary>It cannot be hurried.</summary>
    protected override bool GoBack() => true;
}
