/*
 * Supplies the texts for the breaks and for the strip, together with the strip's template. A
 * message for the strip is either a plain tip or a way to a screen, made by Tab for footer
 * features and by Door for what the top bar opens. Those carry functions instead of fixed answers,
 * so whether they are open or news is worked out whenever it is asked. StripLayout shows its arrow
 * only where a message has an Open action.
 */
using Numora.BonusPuzzle.Run;
using Numora.Daily;
using Numora.Daily.Levels;
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Screens.TopBars;
using Numora.Trophies;
using Tolvane.Core;
using Tolvane.Footer;
using Tolvane.House;
using Tolvane.Screens;

namespace Numora.Breaks;

/// <summary>What the house has to say: facts about numbers, tips for the board, and what there is to discover.</summary>
internal static class HouseMessageList
{
    /// <summary>
    /// Each read makes new lists and new messages, so a caller should not expect the same instances
    /// twice.
    /// </summary>
    public static HouseMessages Asset => new() { ForBreaks = ForBreaks, ForStrip = ForStrip, Strip = StripLayout.Template };

    /// <summary>
    /// An equation is the example for the rule in its text, as 36 + 9 = 45 is for 36 + 10 - 1;
    /// change the two together. The last two are advice and have none.
    /// </summary>
    private static HouseMessage[] ForBreaks =>
    [
        new("7 X 8 is 56, so you also know:", "") { Equation = "56 / 7 = 8" },
        new("To add 9, add 10 and take 1 away:", "") { Equation = "36 + 9 = 45" },
        new("Two odd numbers make an even one:", "") { Equation = "7 + 9 = 16" },
        new("Odd numbers in a row make a square:", "") { Equation = "1 + 3 + 5 = 9" },
        new("For 5 times, take half of 10 times:", "") { Equation = "18 X 5 = 90" },
        new("11 times a small number says it twice:", "") { Equation = "11 X 7 = 77" },
        new("Start where only one number is missing: the rest of the board follows.", ""),
        new("Stuck? Look away for a moment. Numbers like to sort themselves out.", ""),
    ];

    /// <summary>
    /// Plain tips alternate with messages that lead somewhere. The tips have no conditions of their
    /// own, so they remain when no screen can be opened.
    /// </summary>
    private static HouseMessage[] ForStrip =>
    [
        Tab<DailyChallengeFeature, DailyChallengeScreen>("Try today’s daily challenge", "tab-daily", static () => !IsTodaySolved && ScreenManager.GetTopScreen() is not DailyChallengeGameplayScreen),
        new("Large numbers fit in few places", "item-hint"),
        Tab<BattleModeFeature, BattleModeScreen>("Play a quick duel", "tab-duels", static () => DependencyProvider.Get<BattleModeFeature>().IsBattleModeUnlocked()),
        new("Begin where one number is missing", "item-pick-hint"),
        Door<CollectionScreen>("See your trophies", "trophy", doors => doors.OpenTrophies()),
        new("A calm look finds more than a quick one", "teacup"),
    ];

    /// <summary>
    /// One crown earned today is enough to count as solved, and the invitation to the daily
    /// challenge then closes.
    /// </summary>
    private static bool IsTodaySolved =>
        DependencyProvider.Get<CalendarProgressManager>().GetDailyChallengePlayStateForToday().Crowns() > 0;

    /// <summary>
    /// Open only if the screen can be led to, the feature exists and is unlocked, and isWanted does
    /// not answer false. A missing feature gives null, which is not true, so the message stays
    /// closed; a missing isWanted also gives null, which is not false, so it does not stand in the
    /// way.
    /// </summary>
    private static HouseMessage Tab<TFeature, TScreen>(string text, string art, Func<bool>? isWanted = null)
        where TFeature : class, IFooterFeature
        where TScreen : ZumScreen =>
        new(text, art)
        {
            IsNews = () => IsNews(typeof(TScreen)),
            IsOpen = () => CanLeadTo(typeof(TScreen)) && Find<TFeature>()?.IsFeatureUnlocked() == true && isWanted?.Invoke() != false,
            Open = () => Find<TFeature>()?.OnFooterClicked(),
        };

    /// <summary>
    /// Has no feature to ask, so CanLeadTo alone decides. The doors are looked up at the tap, not
    /// when the list is made.
    /// </summary>
    private static HouseMessage Door<TScreen>(string text, string art, Action<ITopBarDoors> open) => new(text, art)
    {
        IsNews = () => IsNews(typeof(TScreen)),
        IsOpen = () => CanLeadTo(typeof(TScreen)),
        Open = () => open(DependencyProvider.Get<ITopBarDoors>()),
    };

    /// <summary>Neither where the player is already, nor away from a match.</summary>
    private static bool CanLeadTo(Type screen) =>
        !ScreenManager.IsAnythingAtStake()
        && ScreenManager.GetTopScreen() is not (BattleModeGameplayScreen or BonusPuzzleGameBoardScreen)
        && !ScreenManager.IsTopScreenOfType(screen)
        && !ScreenManager.IsPopupOpen(screen);

    /// <summary>
    /// News lasts until the screen has been seen once.
    /// </summary>
    private static bool IsNews(Type screen) => DependencyProvider.Get<ScreenManager>().GetLifetimeScreenSeenCount(screen) == 0;

    private static IFooterFeatureHandler? Find<TFeature>()
        where TFeature : class, IFooterFeature =>
        DependencyProvider.TryGetInstance<TFeature>()?.FooterFeatureHandler;
}
