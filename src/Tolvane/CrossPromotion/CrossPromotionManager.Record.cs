/*
 * Keeps this game's copy of the shared record in step with the device. Coming to the front asks
 * the bridge for it; the answer arrives through OnReceiveCallback, gets its gaps filled and may
 * activate the cross promotion. Leaving hands a snapshot back, but only if an answer has come
 * since the last pause.
 */
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.CrossPromotion.Data;
using Tolvane.Players;
using Tolvane.Tracking;

namespace Tolvane.CrossPromotion;

/// <summary>The exchange of the record: taken when the game comes to the front, handed back when it leaves.</summary>
internal sealed partial class CrossPromotionManager
{
    private const string RecordReceived = "OnReceiveCrossPromotionData";

    private CrossPromotionProgress? _crossPromotionData;

    /// <summary>The record has come since it was handed back last.</summary>
    private bool _latestCrossPromotionDataReceived;

    /// <summary>Null until the device has answered.</summary>
    public CrossPromotionProgress? GetCrossPromotionProgress() => _crossPromotionData;

    /// <param name="action">What the device tells.</param>
    /// <param name="data">JSON.</param>
    public void OnReceiveCallback(string action, string data)
    {
        if (action == RecordReceived)
            OnReceiveCrossPromotionCallback(data);
        Dudodu.Log($"datasharing: data {data}");
    }

    private void OnApplicationPause(bool paused)
    {
        if (paused)
            UpdateCrossPromotionData();
        else
            bridge.GettingSharedData();
    }

    private void UpdateCrossPromotionData()
    {
        var record = _crossPromotionData?.ToSnapshot();
        Dudodu.Log($"datasharing: UpdateCrossPromotionData {_latestCrossPromotionDataReceived} {record ?? "null"}");
        // If the game is paused before the device answers, the copy is an old one and could
        // overwrite what another game has written since.
        if (record != null && _latestCrossPromotionDataReceived)
            bridge.ShareDataBetweenGames(record);
        _latestCrossPromotionDataReceived = false;
    }

    private void OnReceiveCrossPromotionCallback(string data)
    {
        // Set first, because AdwallManager reads it through GetCrossPromotionProgress during the
        // steps below.
        _crossPromotionData = ReadRecord(data) ?? new CrossPromotionProgress();
        _latestCrossPromotionDataReceived = true;
        UpdateCrossPromotionIds(_crossPromotionData);
        TryActivateCrossPromo();
    }

    /// <summary>A record that nobody can read is as good as none.</summary>
    private static CrossPromotionProgress? ReadRecord(string data)
    {
        try
        {
            return CrossPromotionProgressFromOtherGames.Read(data)?.CrossPromotionData;
        }
        catch (JsonException exception)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }

    private void UpdateCrossPromotionIds(CrossPromotionProgress record)
    {
        var user = Needed<UserDataHandler>();
        record.AllGamesData ??= [];
        // An entry that the record already holds stays as it is, CreatedAt included.
        record.AllGamesData.TryAdd(GameId, new PackageGameData
        {
            GameId = GameId,
            GamePlayerId = user.GamePlayerId,
            GameData = new InGameQuestData(),
            CreatedAt = user.CreatedTimestamp,
        });
        record.CrossPromoProgressData ??= new CrossPromoProgressData();
        record.CrossPromoProgressData.AdwallData ??= new AdwallData();
        record.CrossPromoProgressData.AdwallData.AdwallDict ??= [];
        // The first game to fill the record gives its UserId to all: if that is u1, a game whose
        // user is u2 takes u1 as its CrossPromoId.
        if (string.IsNullOrEmpty(record.CrossPromoId))
            record.CrossPromoId = user.UserId;
        if (user.CrossPromoId != record.CrossPromoId)
            user.SetCrossPromoId(record.CrossPromoId);
        record.GameId = GameId;
        Track.AddTracking(TrackingConstants.TRACK_XPROMO, TrackingConstants.TRACK_XPROMO_ID, record.CrossPromoId);
        // Comes last, as it needs AdwallDict and tracks installs under the CrossPromoId settled
        // above.
        ProcessCrossPromotionData();
    }
}
