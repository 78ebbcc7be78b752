/*
 * Starts a ScreenManager over a small set of test screens and records what it does. The
 * constructor builds the game, registers the templates and settings, subscribes to the signals and
 * only then starts the manager. Open and Popup ask for a screen and advance the game by a second,
 * so that its intro is over when they return. TestScreen.Log is static and shared by the runs,
 * which is why the constructor clears it.
 */
using Engine.Content;
using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Screens;
using Tolvane.Screens.Host;

namespace Tolvane.Tests.Screens;

/// <summary>A game that has got as far as its screens.</summary>
internal sealed class ScreenRun : IDisposable
{
    public ScreenRun(string? folder = null, params object[] settings)
    {
        // Two runs given the same folder share their saved data, which lets a test act out a
        // restart of the program.
        Game = new GameRun(folder: folder);
        // Registering the templates is a side effect of building the asset, so they are in place
        // before the manager starts.
        Library = new AssetRun(Game, [Register(Game.Host.Content), .. settings]);
        var bus = Library.Bus;
        // The handlers are added before the manager starts, so its first signals are recorded too.
        bus.Register<ScreenChangedSignal>(signal => Signals.Add($"changed {signal.NewScreen.Name}"));
        bus.Register<ScreenClosedSignal>(signal => Signals.Add($"closed {signal.ScreenBeingClosed.Name}"));
        bus.Register<PopupClosedSignal>(signal => Signals.Add($"closed {signal.PopupBeingClosed.Name} over {signal.ParentScreen.Name}"));
        DependencyProvider.BindInstance(new GameCallbacksHandler(new SilentGame()));
        Manager = Library.Start(new ScreenManager());
        TestScreen.Log.Clear();
    }

    public AssetRun Library { get; }

    public GameRun Game { get; }

    public ScreenManager Manager { get; }

    public List<string> Rows => Library.Tracks.Rows;

    public List<string> Signals { get; } = [];

    /// <summary>The names of the open popups, oldest first; those that made way in brackets.</summary>
    public string Popups => string.Join(' ', Manager.CurrentScreen!.Popups.Select(
        popup => popup.Container!.Node.ActiveInHierarchy ? popup.GetType().Name : $"({popup.GetType().Name})"));

    /// <summary>Containers that still exist, whatever the manager thinks.</summary>
    public List<ZumScreenContainer> Containers => Game.Host.Stage.Root.GetAllInChildren<ZumScreenContainer>(inactive: true)
        .Where(container => container.Node.Name.EndsWith("_container", StringComparison.Ordinal)).ToList();

    /// <summary>Gives a screen another layout than the empty one, before it first opens.</summary>
    public void Lay(ITemplate template) => ScreenManagerAssetEntry.Register(Game.Host.Content, template);

    /// <summary>
    /// Returns whatever screen is current afterwards, so the cast throws if another one came
    /// instead. Open&lt;Broken&gt;, for example, would end on Home.
    /// </summary>
    public T Open<T>(ZumScreenData? data = null)
        where T : ZumScreen
    {
        ScreenManager.OpenScreen<T>(data);
        Game.Advance(1);
        return (T)Manager.CurrentScreen!;
    }

    public T Popup<T>(ZumScreenData? data = null, bool minimise = false)
        where T : ZumScreen
    {
        // Finish waits for the opening itself, and the further second is for the intro. Reading
        // the result rethrows a failure unwrapped, and a cancelled opening throws as well.
        var open = ScreenManager.OpenPopupAsync<T>(data, minimise);
        Game.Finish(open);
        Game.Advance(1);
        return open.GetAwaiter().GetResult()!.Screen;
    }

    public void Dispose() => Game.Dispose();

    private static ScreenManagerAsset Register(IContentSystem content)
    {
        // A screen has to be listed here before a test can open it. Home alone is kept between
        // openings.
        ITemplate[] templates =
        [
            Template<Home>(keep: true), Template<Level>(), Template<Broken>(), Template<Shop>(),
            Template<A>(), Template<B>(), Template<C>(), Template<D>(), Template<Urgent>(), Template<Endless>(),
            Template<GenericGrantPopup>(),
        ];
        // Urgent is the one important popup, and Home is where the manager goes when a screen
        // cannot be set up.
        return new ScreenManagerAsset
        {
            MapAssetReferences = [.. templates.Select(template => ScreenManagerAssetEntry.Register(content, template))],
            ImportantPopups = [typeof(Urgent)],
            HomeScreen = typeof(Home),
        };
    }

    /// <summary>
    /// Makes an empty layout, since the builder adds nothing. With keep, the instance is hidden
    /// instead of removed when another screen opens.
    /// </summary>
    private static Template<T> Template<T>(bool keep = false)
        where T : ZumScreen, new() =>
        ScreenTemplate.Of<T>((_, _, _) => { }, keep);
}

/// <summary>
/// Notes in a shared log when it is shown, under the name of the derived type, and fades like a
/// popup even when it is opened as a screen.
/// </summary>
internal abstract class TestScreen : ZumScreen
{
    public static List<string> Log { get; } = [];

    public override ScreenAnimationType ScreenAnimationType => ScreenAnimationType.FadePopup;

    public override void PostShow() => Log.Add($"shown {GetType().Name}");
}

internal sealed class Home : TestScreen;

internal sealed class Level : TestScreen;

internal sealed class Shop : TestScreen;

internal sealed class A : TestScreen;

internal sealed class B : TestScreen;

internal sealed class C : TestScreen;

internal sealed class D : TestScreen;

internal sealed class Urgent : TestScreen;

/// <summary>
/// Fails during set-up whatever data it is given.
/// </summary>
internal sealed class Broken : TestScreen
{
    public override void Initialize(ZumScreenData? data) => throw new InvalidOperationException("no data");
}

/// <summary>
/// Swallows the outro's callback, so a closing that relied on it alone would never end.
/// </summary>
internal sealed class Endless : TestScreen
{
    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType)
    {
    }
}
