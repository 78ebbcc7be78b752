/*
 * Declares the notification channels, the notifications with their conditions, and the pictures
 * they name. Details assembles its list through Lapser and At, which fill in the common settings,
 * while Words makes the alternative looks between which the duel and league conditions choose. The
 * properties build new objects on every read, so a change made to one result does not show in the
 * next.
 */
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>What the game says to players who are away. Names are for ever: reports go by them.</summary>
internal static class NotificationAssets
{
    /// <summary>
    /// Channel ids: the same constants go into Channels and into each notification, which keeps the
    /// two in step. The picture key "daily" is a separate literal and does not follow this one.
    /// </summary>
    private const string Daily = "daily";
    private const string Events = "events";

    /// <summary>Minutes, so that they do not come on the dot.</summary>
    private const int Spread = 20;

    public static NotificationChannels Channels => new()
    {
        Channels =
        [
            new NotificationChannel(Daily, "Daily puzzles", ChannelImportance.Default, "Your next level and today’s challenge"),
            new NotificationChannel(Events, "Events", ChannelImportance.Default, "Duels and leagues"),
        ],
    };

    /// <summary>
    /// Entries with an empty title get it from their condition's UpdateMetaData: the riddle writes
    /// its own, duel and league_climb take theirs from Duels and League. Each picture name passed
    /// to At or Words is also a key of the image dictionary below, so rename both together.
    /// </summary>
    public static NotificationDetails Details => new()
    {
        FixedTimeNotificationDetailsList =
        [
            Lapser(LapsersDays.Lapser1, "Your next puzzle is ready", "A few quiet minutes, a few good numbers."),
            Lapser(LapsersDays.Lapser2, "The numbers miss you", "One small equation is enough to come back."),
            Lapser(LapsersDays.Lapser3, "Tea and a puzzle?", "Your board waits just as you left it."),
            Lapser(LapsersDays.Lapser4, "A calm corner of the day", "Take a break with a fresh level."),
            Lapser(LapsersDays.Lapser5, "Time for a little riddle", "One quick equation wakes up the mind."),
            Lapser(LapsersDays.Lapser6, "The path goes on", "There is more to see behind the next levels."),
            Lapser(LapsersDays.Lapser7, "A week already", "Your tiles have kept their places. Come and play."),
            At("random_equation", Daily, 12, "", "Can you fill the gap?", new RandomEquationScheduleCondition(), minute: 30),
            At("daily_challenge", Daily, 18, "Today’s challenge is waiting", "Solve it before midnight and win your crowns.", new DailyChallengeNotDoneScheduleCondition(), "daily"),
            At("duel", Events, 20, "", "", Duels, "duels"),
            At("league_climb", Events, 18, "", "", League, "league"),
            At("league_start", Events, 10, "A new league week begins", "Everyone starts at zero. Off you go!", new LeaderBoardStartEndScheduleCondition(DayOfWeek.Monday), "league"),
            At("league_end", Events, 17, "The league week ends today", "This is the last chance to climb.", new LeaderBoardStartEndScheduleCondition(DayOfWeek.Sunday), "league"),
        ],
        FixedDelayNotificationDelayList =
        [
            new FixedDelayNotificationDelay
            {
                NotificationId = "day_later",
                ChannelId = Daily,
                Title = "Another little puzzle?",
                Body = "Your next level is only one tile away.",
                DelayInMinutes = 1440,
                RandomSchedulingTimeIntervalInMins = Spread,
            },
        ],
        NotificationImageDictionary = new()
        {
            ["large_icon"] = new("art/app-icon.svg"),
            ["daily"] = new("art/tab-daily.svg"),
            ["duels"] = new("art/tab-duels.svg"),
            ["league"] = new("art/trophy.svg"),
        },
    };

    /// <summary>
    /// The first look is for players without a finished or begun season game on record, the second
    /// for those who have at least one.
    /// </summary>
    private static BattleModeScheduleCondition Duels => new()
    {
        UnlockNotifDetails = Words("Duels are open", "Meet your first opponent.", "duels"),
        AwaitNotifDetails = Words("Your rival is ready", "One quick duel before the day ends?", "duels"),
    };

    /// <summary>
    /// A rank of 20 or better takes the second look; a worse one, or no rank at all, takes the
    /// first.
    /// </summary>
    private static LeaderBoardScheduleCondition League => new()
    {
        ClimbLbNotifDetails = Words("Climb the league", "A few stars can lift you up today.", "league"),
        HotStreakNotifDetails = Words("You are among the best", "Keep your place with a level or two.", "league"),
    };

    /// <summary>
    /// The enum's number serves twice, in the id and as the days in the condition: Lapser3 becomes
    /// "lapser_3". Renumbering the enum would therefore change reported names too.
    /// </summary>
    private static FixedTimeNotificationDetails Lapser(LapsersDays day, string title, string body) =>
        At($"lapser_{(int)day}", Daily, 19, title, body, new LapserScheduleCondition(day));

    /// <summary>
    /// Without a picture the large icon is not overridden and stays null.
    /// </summary>
    private static FixedTimeNotificationDetails At(
        string id, string channel, int hour, string title, string body, NotificationScheduleCondition condition, string? picture = null, int minute = 0) => new()
        {
            NotificationId = id,
            ChannelId = channel,
            Title = title,
            Body = body,
            Hour = hour,
            Minute = minute,
            RandomSchedulingTimeIntervalInMins = Spread,
            ScheduleCondition = condition,
            OverrideLargeIcon = picture != null,
            LargeIcon = picture == null ? null : new ImageNotificationDetails(picture),
        };

    /// <summary>
    /// Carries only title, body and icon; id, channel and hour belong to the listed notification
    /// that takes this look.
    /// </summary>
    private static NotificationDetail Words(string title, string body, string picture) =>
        new() { Title = title, Body = body, OverrideLargeIcon = true, LargeIcon = new ImageNotificationDetails(picture) };
}
