/*
 * Reveals the finished pictures of a jigsaw event in turn while a counter goes up. Initialize sets
 * the title, puts the count at 0 and starts the loading; once all thumbnails are there, a routine
 * uncovers them at intervals. The texts and Pictures must be set before Initialize, which uses
 * them at once.
 */
using System.Collections;
using Engine.Drawing;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Jigsaw.Pictures;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Popups;

/// <summary>Looks back on a jigsaw event: the finished pictures turn over, one after the other.</summary>
internal sealed class JigsawEventCompletedPopup : QuorrelPopup
{
    private const float BetweenPictures = 0.2f;

    private QivJigsawController _jigsaw = null!;

    public VelkoText TitleText { get; set; } = null!;

    public VelkoText CountText { get; set; } = null!;

    public IReadOnlyList<LookBackPicture> Pictures { get; set; } = [];

    public override void Initialize(ZumScreenData? data)
    {
        _jigsaw = DependencyProvider.Get<QivJigsawController>();
        // Marked on opening, so the popup counts as seen even if it goes away without ClosePopup.
        _jigsaw.SetIsEventEndedPopupSeen(true);
        TitleText.SetText("{0} Completed", LocalizationManager.Localize(_jigsaw.GetJigsawEventName(_jigsaw.EventId)));
        ShowCount(0);
        ShowPictures().FireAndForgetSafeAsync(Dudodu.Instance);
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    public void ClosePopup()
    {
        SendTracking(GameTrackingConstants.TRACK_CONTINUE);
        Close();
    }

    private async Task ShowPictures()
    {
        // The current index serves as the count of finished puzzles: at 3, puzzles 0, 1 and 2 are
        // shown. The limit keeps the routine inside Pictures. Both values are taken before the
        // wait, so a change in the controller meanwhile does not mix two events.
        var (eventId, count) = (_jigsaw.EventId, Math.Min(_jigsaw.CurrentPuzzleIndex, Pictures.Count));
        // WhenAll answers in the order of the puzzles, whichever is drawn first, so each sprite
        // meets the slot of its own number. If one load fails, none is revealed.
        var sprites = await Task.WhenAll(Enumerable.Range(0, count).Select(puzzle => JigsawPictures.LoadSmall(eventId, puzzle)));
        if (this.Alive())
            StartRoutine(Reveal(sprites));
    }

    private IEnumerator Reveal(IReadOnlyList<Sprite> sprites)
    {
        for (var i = 0; i < sprites.Count; i++)
        {
            yield return Wait.Seconds(BetweenPictures);
            Pictures[i].Reveal(sprites[i]);
            ShowCount(i + 1);
        }
    }

    private void ShowCount(int count) => CountText.Text = $"{count}/{Pictures.Count}";

    private void SendTracking(string f) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG,
        c: ScreenData?.StartSource ?? "",
        o: GameTrackingConstants.TRACK_EVENT_COMPLETE_SCREEN,
        f: f,
        s: _jigsaw.GetTrackS());
}
