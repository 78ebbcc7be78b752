/*
 * Fetches the wall's pictures and decides when the wall may appear. The activation event stores
 * the game data and, where the wall is enabled, requests the logo and three pictures per game.
 * Each finished download records its file name and runs the check again, so the order of arrival
 * does not matter.
 */
using Tolvane.Common;
using Tolvane.CrossPromotion.Data;
using Tolvane.Downloads;

namespace Tolvane.CrossPromotion;

/// <summary>The wall's pictures, from the first request to the moment when none is missing.</summary>
public sealed partial class AdwallManager
{
    /// <summary>
    /// Saved file names of finished downloads; they must equal the paths that HasPictures builds,
    /// or the wall stays closed.
    /// </summary>
    private readonly HashSet<string> _assetPathMap = [];
    private bool _canActivateAdwall;

    private static string PhonePath(string gameId) => $"Xpromo/{gameId}/carousel_phone.png";

    private static string TabletPath(string gameId) => $"Xpromo/{gameId}/carousel_tablet.png";

    private void OnCrossPromoActivation(GameDetails gameDetails, CrossPromoQuestData crossPromoQuestData)
    {
        (_gameDetails, _crossPromoQuestData) = (gameDetails, crossPromoQuestData);
        if (_crossPromotionFeaturesAsset?.AdwallFeatureControls.IsEnabled == true)
            TryDownloadAllAssets(gameDetails);
    }

    private void TryDownloadAllAssets(GameDetails details)
    {
        Download(GetVelkoLogoPath(), details.VelkoLogo);
        foreach (var (id, game) in details.Games)
        {
            Download(PhonePath(id), game.Assets.CarouselPhone);
            Download(TabletPath(id), game.Assets.CarouselTablet);
            Download(GetGameIconPath(id), game.Assets.GameIcon);
        }
    }

    private void Download(string file, string address)
    {
        // An address that is refused starts no download, so its path does not enter the set.
        if (CommonUtil.IsSecureAddress(address))
            Needed<DownloadManager>().DownloadObject(new DownloadableObject(file, address, OnAssetDownloaded, null, useEtag: true));
    }

    private void OnAssetDownloaded(DownloadableObject file)
    {
        _assetPathMap.Add(file.SavedFileName);
        TryActivateAdwall();
    }

    private void TryActivateAdwall()
    {
        // Asks for the logo and for three pictures each of this game and those on offer: with two
        // on offer, 1 + 3 * 3 = 10 files.
        if (_canActivateAdwall || Priorities == null || !_assetPathMap.Contains(GetVelkoLogoPath())
            || !GetAdwallGamesWithPriorities().Prepend(OwnId).All(HasPictures))
            return;

        _canActivateAdwall = true;
        PreloadVideoForFirstPriorityGame();
    }

    private bool HasPictures(string gameId) =>
        _assetPathMap.Contains(PhonePath(gameId)) && _assetPathMap.Contains(TabletPath(gameId)) && _assetPathMap.Contains(GetGameIconPath(gameId));
}
