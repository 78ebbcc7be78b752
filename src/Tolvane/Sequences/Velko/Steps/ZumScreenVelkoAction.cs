/*
 * Opens a screen in one of three ways, or closes the one held in the shared channel.
 * CustomPreInitialization has to run first: it finds the screen manager, without which a play only
 * completes, and notes in the channel how the screen is made. The step that closes may be another
 * one, so Close goes by that note and not by its own SpawnMethod.
 */
using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;
using Tolvane.Screens;
using Tolvane.Screens.Host;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Opens the screen on which the other steps draw, or closes it.</summary>
public sealed class ZumScreenVelkoAction : VelkoAction
{
    private ScreenManagerBehaviour? _screens;

    public bool Show { get; init; } = true;

    public ITemplate? ZumScreenTemplate { get; init; }

    public SpawnMethod SpawnMethod { get; init; } = SpawnMethod.GlobalScreen;

    /// <summary>For <see cref="SpawnMethod.CustomCanvas"/>.</summary>
    public Node? ParentTransform { get; init; }

    private ZumScreenActionChannel? Screen => Channel as ZumScreenActionChannel;

    protected override void CustomPreInitialization()
    {
        _screens = GameHost.Require().Stage.FindAnywhere<ScreenManagerBehaviour>();
        if (_screens == null)
            Dudodu.LogError("ScreenManagerBehaviour not found");
        // A hiding step must not write here: its default, GlobalScreen, would replace CustomCanvas
        // and Close would choose the wrong way.
        if (Show && Screen != null)
            Screen.SpawnMethod = SpawnMethod;
    }

    protected override void CustomPlayAction()
    {
        if (_screens != null && Show)
            Open(_screens);
        else if (_screens != null)
            Close();
        MarkAsCompleted();
    }

    protected override void CustomStopAction()
    {
        // Asks first, since Close logs an error where no screen is left.
        if (Screen?.CurrentScreen != null)
            Close();
    }

    private void Open(ScreenManagerBehaviour screens)
    {
        if (ZumScreenTemplate == null)
        {
            Dudodu.LogError("ZumScreenVelkoAction: zumScreenTemplate is null, cannot show screen.");
            return;
        }

        // ScreenManager yields null here: that screen is opened by its type below, and the channel
        // then holds none.
        var screen = SpawnMethod switch
        {
            SpawnMethod.GlobalScreen => OpenInFront(screens, ZumScreenTemplate),
            SpawnMethod.CustomCanvas => (ZumScreen)ZumScreenTemplate.Create(ParentTransform),
            _ => null,
        };
        if (screen == null)
            ScreenManager.OpenScreenByType(ZumScreenTemplate.ComponentType);
        screen?.Show(null);
        if (Screen != null)
            Screen.CurrentScreen = screen;
    }

    private static ZumScreen OpenInFront(ScreenManagerBehaviour screens, ITemplate template)
    {
        var screen = (ZumScreen)template.Create(null, active: false);
        screens.ContainerizeScreen(screen);
        return screen;
    }

    private void Close()
    {
        if (Screen?.CurrentScreen is not { } screen)
        {
            Dudodu.LogError("VelkoActionHideZumScreen : Cannot close ZumScreen");
            return;
        }

        // A screen on a custom canvas was created straight under ParentTransform, without the
        // manager, so its node is destroyed directly.
        if (Screen.SpawnMethod == SpawnMethod.CustomCanvas)
            screen.Node.Destroy();
        else
            screen.Close();
        // A later stop then finds nothing left to close.
        Screen.CurrentScreen = null;
    }
}
