/*
 * Builds a framed thumbnail of one jigsaw puzzle and opens the large picture on a click. Make puts
 * a blank sprite in the frame and wires the click; Initialize must follow, because until then both
 * indices are 0 and the frame stays blank. Loading and opening run detached from the caller, so
 * each checks after its wait that the component is still alive before it touches the image or
 * opens the popup.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Numora.Constants;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Popups;
using Numora.Look.Widgets;
using Tolvane.Common;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Jigsaw;

/// <summary>A finished picture in small, framed. A tap shows it large.</summary>
internal sealed class JigsawCollectionImage : Component
{
    private const float Border = 9;

    private int _eventIndex;
    private int _puzzleIndex;
    /// <summary>
    /// Set from the tap until the opening of the popup ends, so that a second tap in between
    /// neither opens another popup nor tracks again.
    /// </summary>
    private bool _isOpening;

    public required Image Image { get; init; }

    /// <summary>An empty frame, which <see cref="Initialize"/> fills.</summary>
    /// <param name="size">Of the picture, without the frame.</param>
    public static JigsawCollectionImage Make(Node parent, float x, float y, float size)
    {
        var picture = Frames.Photo(parent, JigsawPictures.Blank, x, y, size, size, Border);
        // Frames.Photo answers the picture, not its frame. Hit area, button and component go on
        // the parent, so the border takes taps too.
        var frame = picture.Node.Parent!;
        frame.Name = "Picture";
        frame.Add<HitArea>();
        var image = frame.Add(new JigsawCollectionImage { Image = picture });
        Buttons.On(frame).DoOnClick += image.OnCollectionImageClick;
        return image;
    }

    /// <summary>Shows the picture as soon as it is drawn.</summary>
    public void Initialize(int eventIndex, int puzzleIndex)
    {
        (_eventIndex, _puzzleIndex) = (eventIndex, puzzleIndex);
        Load().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void OnCollectionImageClick()
    {
        if (!_isOpening)
            Open().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task Load()
    {
        var picture = await JigsawPictures.LoadSmall(_eventIndex, _puzzleIndex);
        if (this.Alive())
            Image.Sprite = picture;
    }

    private async Task Open()
    {
        _isOpening = true;
        Track.AddTracking(
            k: TrackingConstants.TRACK_DIALOG,
            c: GameTrackingConstants.TRACK_COLLECTION_SCREEN,
            o: GameTrackingConstants.TRACK_JIGSAW_TAP,
            f: $"e{_eventIndex}_p{_puzzleIndex}");
        try
        {
            var picture = await JigsawPictures.Load(_eventIndex, _puzzleIndex);
            if (this.Alive())
                await ScreenManager.OpenPopupAsync<JigsawCollectionPopup>(new JigsawCollectionPopupData(picture));
        }
        finally
        {
            // Reached also when the load throws or the frame is gone; without it one failed load
            // would block later taps.
            _isOpening = false;
        }
    }
}
