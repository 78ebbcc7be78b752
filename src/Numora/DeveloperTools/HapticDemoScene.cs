/*
 * Builds the haptic demo as a card on a canvas of its own, with a HapticDemoManager that lists the
 * clips. CheatsPopup preloads them under ClipsLabel, loads the scene by Key and then sets
 * CloseClicked.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Constants;
using Numora.Look.Widgets;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Haptics;

namespace Numora.DeveloperTools;

/// <summary>A scene over the game in which every vibration of the game can be tried. Load the clips first.</summary>
internal static class HapticDemoScene
{
    public const string Key = "HapticDemo";
    public const string ClipsLabel = "haptics";

    private const int DeveloperLayer = 1000;
    private const float Top = 500;
    private const float Height = 1060;

    /// <summary>
    /// The fourth row stands at 255 + 3 * 190 = 825 in a card 1060 high; a fifth would stand at
    /// 1015, so Height has to grow with this array.
    /// </summary>
    private static readonly string[] Clips =
    [
        HapticsConstants.SelectCellHapticClipName,
        HapticsConstants.PlaceCellHapticClipName,
        HapticsConstants.CorrectEquationHapticClipName,
        HapticsConstants.ChapterRevealHapticClipName,
    ];

    public static SceneTemplate Template { get; } = new(Key, Build);

    private static void Build(Node scene)
    {
        scene.Add<Canvas>(canvas => canvas.SortingOrder = DeveloperLayer);
        var card = Cards.Popup(Node.Filling("Background", scene), Node.Filling("Content", scene), "Haptics", Top, Height, width: 1040);
        card.Title.Raw().Text = "Haptics";
        var assets = DependencyProvider.Get<AssetProvider>();
        var motor = DependencyProvider.Get<HapticsManager>().Motor;
        // OfType drops clips that came back null, so a missing one shortens the list.
        var demo = card.Node.Add(new HapticDemoManager(motor)
        {
            DemoItems = [.. Clips.Select(clip => assets.LoadAsset<HapticClip>(clip)).OfType<HapticClip>()],
        });
        // CloseClicked is looked up at the press, as it is set only after this method has run.
        card.Close.DoOnClick += () => demo.CloseClicked?.Invoke();
    }
}
