/*
 * Shows the sprite handed over as popup data and tracks the tap that closes it. Image must be set
 * before Initialize, and the data must be a JigsawCollectionPopupData: null or another type
 * throws.
 */
using Engine.Drawing;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Popups;

/// <summary>One finished picture of the collection, large.</summary>
internal sealed class JigsawCollectionPopup : QuorrelPopup
{
    public Image Image { get; set; } = null!;

    public override void Initialize(ZumScreenData? data) => Image.Sprite = ((JigsawCollectionPopupData)data!).ImageSprite;

    public void ClosePopup()
    {
        Track.AddTracking(
            k: TrackingConstants.TRACK_DIALOG,
            c: GameTrackingConstants.TRACK_COLLECTION_SCREEN,
            o: GameTrackingConstants.TRACK_CONTINUE,
            f: DependencyProvider.Get<QivJigsawController>().GetTrackG());
        Close();
    }
}

/// <summary>
/// Carries a sprite that is already loaded, so the popup has its picture from the start and no
/// waiting of its own.
/// </summary>
internal sealed class JigsawCollectionPopupData(Sprite imageSprite) : ZumScreenData
{
    public Sprite ImageSprite => imageSprite;
}
