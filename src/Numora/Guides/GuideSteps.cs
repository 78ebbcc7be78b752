/*
 * Builds the actions from which guides are put together and links them through channels: an action
 * that shows something and the one that hides it carry the same channel. Reading a property or
 * calling a method makes a new action, so a list may hold Block twice. One instance serves one
 * run, and nothing starts here; the actions take effect when a sequence plays them.
 */
using Tolvane.Sequences.Velko;
using Tolvane.Sequences.Velko.Steps;

namespace Numora.Guides;

/// <summary>The steps of one run, wired to each other.</summary>
internal sealed class GuideSteps
{
    /// <summary>
    /// Seconds by which hand and bubble come after the light, which is given no delay of its own.
    /// </summary>
    private const float AfterLight = 0.15f;
    /// <summary>
    /// Seconds that CloseScreen holds before the screen goes, so that hidden elements are not cut
    /// off in their fade.
    /// </summary>
    private const float FadeOut = 0.3f;

    /// <summary>
    /// The four other channels refer to it, and WaitForFeatureClickVelkoAction reads the open
    /// screen from it.
    /// </summary>
    private readonly ZumScreenActionChannel _screen = new();
    private readonly BlackOverlayActionChannel _overlay;
    private readonly SpotlightActionChannel _light;
    private readonly ElementActionChannel _hand;
    private readonly ToasterActionChannel _bubble;

    /// <summary>
    /// The links are made here because a field initialiser cannot refer to another instance field.
    /// </summary>
    public GuideSteps()
    {
        _overlay = new() { ZumScreenActionChannel = _screen };
        _light = new() { ZumScreenActionChannel = _screen };
        _hand = new() { ZumScreenActionChannel = _screen };
        _bubble = new() { ZumScreenActionChannel = _screen };
    }

    public VelkoAction OpenScreen => new ZumScreenVelkoAction { Channel = _screen, ZumScreenTemplate = GuideScreen.Template };

    public VelkoAction BringToFront => new SetFtueScreenHierarchy { Channel = _screen, HierarchyType = HierarchyType.SetBottomChild };

    /// <summary>Nothing but the target can be tapped.</summary>
    public VelkoAction Block => new ToggleBlackOverlayVelkoAction { Channel = _overlay, Template = GuideElements.Overlay, BlockInput = true };

    /// <summary>
    /// Names the channel but no template, as the other hiding steps do: what they hide was shown
    /// through that channel.
    /// </summary>
    public VelkoAction Unblock => new ToggleBlackOverlayVelkoAction { Channel = _overlay, DisplayMode = DisplayMode.Hide };

    public VelkoAction HideLight => new QuorrelToggleSpotlight { Channel = _light, DisplayMode = DisplayMode.Hide };

    public VelkoAction HideHand => new FtueFeatureHandVelkoAction { Channel = _hand, DisplayMode = DisplayMode.Hide };

    public VelkoAction HideBubble => new QuorrelToggleToaster { Channel = _bubble, DisplayMode = DisplayMode.Hide };

    /// <summary>What fades out has gone by then.</summary>
    public VelkoAction[] CloseScreen => [Await(FadeOut), new ZumScreenVelkoAction { Channel = _screen, Show = false }];

    /// <summary>A pause that begins once the steps before it are over.</summary>
    public static VelkoAction Await(float seconds = 0) => new HoldingPauseVelkoAction { PauseDuration = seconds };

    public VelkoAction Light(FtueType type) => new QuorrelToggleSpotlight { Channel = _light, Template = GuideElements.Light, FtueType = type };

    public VelkoAction Hand(FtueType type) => new FtueFeatureHandVelkoAction
    {
        Channel = _hand,
        Template = GuideElements.Hand,
        FtueType = type,
        Offset = new(40, -60),
        Space = Spaces.RectNode,
        Timing = new VelkoActionTiming { InitialDelay = AfterLight },
    };

    public VelkoAction Bubble(FtueType type, string text, float distance = 480) => new QuorrelToggleToaster
    {
        Channel = _bubble,
        Template = GuideElements.Bubble,
        FtueType = type,
        ToasterText = text,
        Distance = distance,
        Size = new(GuideElements.BubbleWidth, GuideElements.BubbleHeight),
        Space = Spaces.RectNode,
        Timing = new VelkoActionTiming { InitialDelay = AfterLight },
    };

    /// <summary>
    /// Carries the screen channel, since the tap buttons are placed in that screen's content.
    /// OpenScreen has to come before it, or the sequence is stopped.
    /// </summary>
    public VelkoAction AwaitTap(FtueType type) => new WaitForFeatureClickVelkoAction { Channel = _screen, FtueType = type };
}
