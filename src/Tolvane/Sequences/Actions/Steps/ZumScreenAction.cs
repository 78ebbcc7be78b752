using System.Collections;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.Sequences.Actions;

/// <summary>
/// Opens a screen that the next steps work on, or closes it. When the sequence is killed, the screen closes; when it ends
/// by itself, a step must have closed it.
/// </summary>
public sealed class ZumScreenAction : GameAction
{
    private const int OverScreens = 1;

    private bool _isLoaded;

    public Type? ScreenType { get; init; }

    /// <summary>Opens the screen; otherwise the present one closes.</summary>
    public bool ShowScreen { get; init; }

    /// <summary>Lays the screen over all others without telling the screen manager; there need not be any other.</summary>
    public bool IgnoreScreenManager { get; init; }

    protected internal override IEnumerator GameActionLogicEnumerator()
    {
        RunActionChunks();
        Attempt();
        if (!_isLoaded)
            yield return Wait.Until(() => _isLoaded);
        OnGameActionCompleted();
    }

    protected override void OnGameActionTerminated() => CloseScreen();

    private async void Attempt()
    {
        try
        {
            await PerformAction();
            _isLoaded = true;
        }
        catch (Exception exception)
        {
            if (!IsCompleted)
                Fail(exception);
        }
    }

    private async Task PerformAction()
    {
        if (!ShowScreen)
            CloseScreen();
        else if (IgnoreScreenManager)
            await OpenDirectly(ScreenType!);
        else
            Take((await ScreenManager.OpenPopupByTypeAsync(ScreenType!, null))?.Screen);
    }

    private async Task OpenDirectly(Type type)
    {
        var assets = DependencyProvider.Get<AssetProvider>();
        var key = assets.LoadConfigAssetAsync<ScreenManagerAsset>()?.ScreenManagerDictionary.GetValueOrDefault(type);
        var template = key == null ? null : await assets.LoadAssetAsync<ITemplate>(key, useCache: true);
        if (IsCompleted)
            return;
        if (template?.ComponentType != type)
            throw new InvalidOperationException($"{type.Name} has no layout of its own.");

        var host = GameHost.Require();
        var screen = (ZumScreen)template.Create(null, active: false);
        // Painting all of it when it first shows would take several frames' time.
        await host.Renderer.MakeAhead(screen.Node, host.Stage);
        await Delay.Frame();
        if (IsCompleted)
        {
            screen.Node.Destroy();
            return;
        }

        screen.Node.SetParent(host.Stage.ActiveScene!.Node);
        screen.Node.Add<Canvas>(canvas => canvas.SortingOrder = OverScreens);
        screen.Node.SetActive(true);
        screen.Show(null);
        Take(screen);
        if (screen.IsClosing)
            throw new InvalidOperationException($"{type.Name} could not be set up.");

        // The next step has work of its own.
        await Delay.Frame();
    }

    /// <summary>The sequence may have ended while the screen was loaded.</summary>
    private void Take(ZumScreen? screen)
    {
        ActionSequenceManager.CurrentlyActiveScreen = screen;
        if (IsCompleted)
            CloseScreen();
    }

    /// <summary>A screen that was opened without the screen manager is removed here.</summary>
    private void CloseScreen()
    {
        var screen = ActionSequenceManager.CurrentlyActiveScreen;
        ActionSequenceManager.CurrentlyActiveScreen = null;
        if (!screen.Alive())
            return;

        screen.Close();
        if (screen.Container == null)
            screen.Node.Destroy();
    }
}
