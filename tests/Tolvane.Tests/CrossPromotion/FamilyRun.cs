/*
 * Sets up everything the tests of the wall need and takes it down again. The constructor puts a
 * device proxy in place, then starts the managers in order of their dependencies, with itself as
 * the bridge for shared records. Calls from the manager to the bridge are counted or stored here,
 * and answers go back through Receive. Open is the short way to an active wall.
 */
using System.Reflection;
using Tolvane.Common;
using Tolvane.Common.Platform;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.CrossPromotion;
using Tolvane.Downloads;
using Tolvane.House;
using Tolvane.Players;

namespace Tolvane.Tests.CrossPromotion;

/// <summary>The managers of the wall with the samples that ship, on a device whose games and shared record the test sets.</summary>
internal sealed class FamilyRun : IDisposable, ICrossPromotionBridge
{
    private readonly AssetRun _run = new(settings: new CrossPromotionFeaturesAsset { AdwallFeatureControls = new AdwallFeatureControls { IsEnabled = true } });

    public FamilyRun()
    {
        // The created object derives from Neighbours and implements INativePlatform at once, hence
        // the casts both ways. DispatchProxy needs a class that is not sealed and has a
        // constructor without parameters.
        Device = (Neighbours)DispatchProxy.Create<INativePlatform, Neighbours>();
        // Set before Initialize and before the managers start, so that they meet this device and
        // not the real desktop.
        CommonUtil.Native = (INativePlatform)(object)Device;
        CommonUtil.Initialize();
        User = _run.Start(new UserDataHandler());
        var game = _run.Start(new GameCallbacksHandler(new NamedGame()));
        game.IsInitComplete = true;
        _run.Start(new DownloadManager());
        _run.Start(new PrivacyHelper(new HouseConsent()));
        Manager = _run.Start(new CrossPromotionManager(this));
        Wall = _run.Start(new AdwallManager(), Manager);
        // The wall needs the manager at its own start, so the manager can receive the wall only
        // afterwards, as a soft dependency.
        Manager.SetSoftDependencies(new Dictionary<Type, IManager> { [typeof(AdwallManager)] = Wall });
    }

    public GameRun Game => _run.Game;

    public List<string> Rows => _run.Tracks.Rows;

    public Neighbours Device { get; }

    public UserDataHandler User { get; }

    public CrossPromotionManager Manager { get; }

    public AdwallManager Wall { get; }

    /// <summary>The records that were handed back.</summary>
    public List<string> Shared { get; } = [];

    public int Asked { get; private set; }

    public void Receive(string answer) => Manager.OnReceiveCallback("OnReceiveCrossPromotionData", answer);

    public void Open()
    {
        // An empty record is enough as an answer. The wait covers the downloads that may still be
        // running.
        Receive("{}");
        Game.Wait(Wall.IsAdwallActive);
    }

    public void GettingSharedData() => Asked++;

    public void ShareDataBetweenGames(string record) => Shared.Add(record);

    public void Dispose()
    {
        // Native is static and would otherwise carry this device into later tests.
        CommonUtil.Native = new DesktopPlatform();
        _run.Dispose();
    }

    private sealed class NamedGame : SilentGame
    {
        /// <summary>
        /// Tests find this id again as the donor of a game whose recommendation was followed.
        /// </summary>
        public override string GetGameId() => "qiv";
    }

    /// <summary>The desktop, with other games on it.</summary>
    public class Neighbours : DispatchProxy
    {
        private readonly DesktopPlatform _desktop = new();

        public HashSet<string> Installed { get; } = [];

        /// <summary>
        /// Answers the question about installed games from the set and passes other calls to the
        /// desktop by reflection, so an exception thrown there arrives wrapped in a
        /// TargetInvocationException.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.Name == nameof(INativePlatform.IsAppInstalled) ? Installed.Contains((string)arguments![0]!) : method.Invoke(_desktop, arguments);
    }
}
