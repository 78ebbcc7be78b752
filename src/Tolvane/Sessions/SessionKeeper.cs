/*
 * Splits play into sessions by the time spent in the background. GoToBackground notes the moment
 * of the pause in memory and in the file; ComeBack, which must also be called once at the start,
 * uses it to resume the session or to end it and begin another. The session in the file is read
 * only by the first ComeBack of a run, which reports what an earlier run left there.
 */
using Tolvane.Common;
using Tolvane.Players;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.Sessions;

/// <summary>
/// A session lasts until the game has been in the background for more than a minute, or has ended. The record knows
/// the open session, so that the next start can report the length of one that was cut off.
/// </summary>
internal sealed class SessionKeeper(TimeSpentInGameFileHandler file, UserDataHandler userData)
{
    private const long NEW_SESSION_CUTOFF_IN_SECONDS = 60;

    /// <summary>
    /// 0 while the game is in front, so a ComeBack with no pause before it neither resumes nor ends
    /// a session.
    /// </summary>
    private long _pausedAt;
    /// <summary>
    /// Start of the present stretch in front. A session can hold several, and GoToBackground
    /// reports the length of this one only.
    /// </summary>
    private long _inFrontSince;

    /// <summary>0 until the first session has started.</summary>
    public long SessionStartTime { get; private set; }

    public void GoToBackground()
    {
        var now = CommonUtil.GetCurrentTimestamp();
        _pausedAt = now;
        Track.AddTracking(
            TrackingConstants.TRACK_SESSION_IMMEDIATE, TrackingConstants.TRACK_LENGTH, LengthText(_inFrontSince, now), immediate: true);
        file.Change(data => (data.SessionStartTime, data.LastPauseTime) = (SessionStartTime, now));
    }

    public void ComeBack()
    {
        var now = CommonUtil.GetCurrentTimestamp();
        _inFrontSince = now;
        if (SessionStartTime == 0)
            BeginFirstSession(now);
        else if (_pausedAt > 0)
            GoOnOrBeginAnew(now);
        _pausedAt = 0;
        // Must come after the branches above, because BeginFirstSession still reads both times as
        // the earlier run left them.
        file.Change(data => (data.LastPauseTime, data.LastPeriodicUpdateTime) = (0, now));
    }

    private void BeginFirstSession(long now)
    {
        var record = file.DataModifier;
        if (record.SessionStartTime > 0)
        {
            // The latest known time stands in for the end: with start 1000, pause 0 and last
            // update 1250, the session ends at 1250.
            var lastSeen = Math.Max(record.SessionStartTime, Math.Max(record.LastPauseTime, record.LastPeriodicUpdateTime));
            ReportEnd(record.SessionStartTime, lastSeen);
        }

        BeginSession(now);
    }

    private void GoOnOrBeginAnew(long now)
    {
        var away = SavedTime.Between(_pausedAt, now);
        // Exactly 60 seconds away still resume the session; 61 end it.
        if (away <= NEW_SESSION_CUTOFF_IN_SECONDS)
        {
            Track.AddTracking(TrackingConstants.TRACK_SESSION, TrackingConstants.TRACK_RESUME, away.ToString());
            return;
        }

        Dudodu.Log($"Session end time {_pausedAt}");
        // The session ends at the pause, so the time away does not count towards its length.
        ReportEnd(SessionStartTime, _pausedAt);
        BeginSession(now);
    }

    private void BeginSession(long now)
    {
        SessionStartTime = now;
        Dudodu.Log($"Session start time {now}");
        Track.AddTracking(TrackingConstants.TRACK_SESSION, TrackingConstants.TRACK_START);
        file.Change(data => data.SessionStartTime = now);
        userData.SessionCount++;
        userData.IncrementSessionCountToday();
    }

    private static void ReportEnd(long start, long end)
    {
        Track.AddTracking(TrackingConstants.TRACK_SESSION, TrackingConstants.TRACK_END);
        Track.AddTracking(TrackingConstants.TRACK_SESSION, TrackingConstants.TRACK_LENGTH, LengthText(start, end));
    }

    private static string LengthText(long start, long end) => SavedTime.Between(start, end).ToString();
}
