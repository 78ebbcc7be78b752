/*
 * Puts the parts of a tutorial under the control of sequence steps and reports back what the
 * player does. Initialize prepares the parts and hides all but the background; the show and hide
 * methods then work on them one by one. Taps go out through GameActionEvents, a skip through the
 * sequence manager and the signal bus.
 */
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Actions;
using Tolvane.Sequences.Hands;
using Tolvane.UI.Buttons;
using Tolvane.UI.Layout;

namespace Tolvane.Sequences.Kit;

/// <summary>What sequences talk to the player through: a text, a tap anywhere, a way to skip, and a pointing hand.</summary>
public sealed class FtueScreen : ZumScreen
{
    /// <summary>
    /// Waiting steps compare their ActionName with this text exactly, so those authored with "TAP"
    /// would no longer hear taps if it changed.
    /// </summary>
    public const string Tap = "TAP";

    /// <summary>
    /// Read in Initialize; a value set later does not reach the canvas.
    /// </summary>
    public int CanvasSortingOrder { get; set; } = 1;

    public Node Bg { get; set; } = null!;

    public TextPanel InfoPanel { get; set; } = null!;

    public FadingAnim InfoPanelAnim { get; set; } = null!;

    public SlideAnim TapToContinuePanelAnim { get; set; } = null!;

    /// <summary>Covers the whole screen.</summary>
    public VelkoButton TapToContinueButton { get; set; } = null!;

    public SlideAnim SkipTutorialPanelAnim { get; set; } = null!;

    public FtueHandAnimation FtueHand { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        Bg.SetActive(true);
        InfoPanelAnim.Initialize();
        InfoPanel.Initialize();
        FtueHand.Initialize();
        foreach (var part in new[] { InfoPanelAnim.Node, TapToContinuePanelAnim.Node, TapToContinueButton.Node, SkipTutorialPanelAnim.Node, FtueHand.Node })
            part.SetActive(false);
        // A canvas of its own is what ZumScreenAction adds to a screen opened without the screen
        // manager; without one there is no order to set.
        if (Node.Get<Canvas>() is { } canvas)
            canvas.SortingOrder = CanvasSortingOrder;
    }

    public void ShowInfoPanel(string text) => ShowInfoPanel(text, InfoPanelAnim.FadeInDuration);

    /// <param name="text">An English key.</param>
    /// <param name="fadeInTime">Seconds.</param>
    public void ShowInfoPanel(string text, float fadeInTime)
    {
        // ShowAnim activates the node again, so this earlier call matters just for SetText, which
        // thereby works on an active node.
        InfoPanelAnim.Node.SetActive(true);
        InfoPanel.SetText(text);
        InfoPanelAnim.ShowAnim(fadeInTime);
    }

    public void HideInfoPanel() => InfoPanelAnim.HideAnim();

    public void HideInfoPanel(float fadeOutTime) => InfoPanelAnim.HideAnim(fadeOutTime);

    /// <summary>
    /// Brings in the text alone; the button that takes the taps is switched separately.
    /// </summary>
    public void ShowTapAnywhereText() => TapToContinuePanelAnim.ShowAnim();

    public void HideTapAnywhereText() => TapToContinuePanelAnim.HideAnim();

    public void ActivateTapAnywhereButton() => TapToContinueButton.Node.SetActive(true);

    public void DeactivateTapAnywhereButton() => TapToContinueButton.Node.SetActive(false);

    public void ShowSkipTutorialButton() => SkipTutorialPanelAnim.ShowAnim();

    public void HideSkipTutorialButton() => SkipTutorialPanelAnim.HideAnim();

    public void ToggleBg(bool value) => Bg.SetActive(value);

    public void ButtonClicked() => GameActionEvents.RaiseGameActionComplete(Tap);

    public void SkipTutorialClicked()
    {
        // The kill comes before the signal, so whoever hears Skipped runs after it. Terminating a
        // ZumScreenAction closes the active screen, which may be this one.
        DependencyProvider.Get<ActionSequenceManager>().KillCurrentSequence();
        DependencyProvider.Get<SignalBus>().Fire(new FtueScreenSignal(FtueScreenEnum.Skipped));
    }
}
