/*
 * Shows a small, partly covered example picture in an info popup. Initialize starts ShowExample
 * without waiting for it, so the popup can open while the picture still loads; the enlarged loose
 * tile is made last, after Example.Show is done.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Puzzles;
using Numora.Popups.Info;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Popups;

internal sealed class JigsawInfoPopup : BaseInfoPopup
{
    private const int ExampleRows = 5;

    /// <summary>Cells of the example, in reading order, that are still covered.</summary>
    private static readonly int[] Covered = [2, 4, 6, 8, 11, 13, 14, 15, 18, 20, 21, 24];

    /// <summary>Clear of the buttons below the picture.</summary>
    public override float TapLineY => 2230;

    /// <summary>A small picture in the making.</summary>
    public PuzzleView Example { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        ShowExample().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    protected override void SendTracking(string action) =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, c: ScreenSource, o: GameTrackingConstants.TRACK_JIGSAW_FTUE, f: action);

    private async Task ShowExample()
    {
        // A negative event index counts as 0.
        var current = Math.Max(0, DependencyProvider.Get<QivJigsawController>().CurrentEventIndex);
        // The popup may be gone after either await, so Alive is asked before its nodes are
        // touched.
        var picture = await JigsawPictures.LoadSmall(current, 0);
        if (!this.Alive())
            return;

        // Cell 13 becomes row 13 / 5 = 2 and column 13 % 5 = 3, so the numbers must stay below 25.
        await Example.Show(picture, ExampleRows, Covered.Select(cell => (cell / ExampleRows, cell % ExampleRows)));
        if (!this.Alive())
            return;

        // Row 2, column 3 is cell 13, one of the covered cells, so the loose tile is a piece still
        // missing from the example.
        var tile = Example.MakeTile(2, 3);
        tile.Rect.Top(182, 134, tile.Rect.Width, tile.Rect.Height);
        tile.Rect.Scale = 1.6f;
    }
}
