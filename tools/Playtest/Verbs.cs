/*
 * Turns one line of a playtest script into an action on the game. Run cuts off the first word,
 * looks it up in a fixed table and hands the session and the unquoted rest to that verb; a step
 * that takes several values splits the rest itself. A line that cannot be understood ends in an
 * exception. Steps that open a level, a screen or a day wait for the start, open it, and then
 * advance the game until it is ready, so that the next line finds something it can act on.
 */
using System.Globalization;
using Engine.Input;
using Engine.Timing;
using Numora.Board;
using Numora.Daily;
using Numora.Daily.Levels;
using Numora.Duels.Match;
using Numora.Jigsaw;
using Numora.Play.Series;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.House;
using Tolvane.Localisation;
using Tolvane.Network.Local;
using Tolvane.Profiles;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Playtest;

/// <summary>All steps that a script can take. What needs more than a line has a file of its own.</summary>
internal static class Verbs
{
    /// <summary>
    /// Handed to AdvanceUntil as the limit for finding an opponent; the other waits in this class
    /// pass no limit of their own.
    /// </summary>
    private const double LongestSearch = 40;

    /// <summary>
    /// The order here is the order of the help, and of two verbs with the same name the first would
    /// win. A verb that names its argument _ ignores the rest of the line. Where the usage shows no
    /// brackets around a number, Number fails on an empty rest, while "solve" alone plays one
    /// level. Films, offline and online set static members, not the session.
    /// </summary>
    private static readonly Verb[] All =
    [
        new("tap", "\"TEXT or node path\"", "taps what shows the text, or the node", (session, what) => session.Game.Tap(session.Await(what))),
        new("drag", "A -> B", "drags from one text or node to another", Drag),
        new("hold", "\"TEXT or node path\"", "puts the pointer down there and leaves it", (session, what) => session.Hold(what)),
        new("carry", "\"TEXT or node path\"", "moves the held pointer there in 0.3 s", (session, what) => session.Carry(what)),
        new("let-go", "", "lifts the pointer", (session, _) => session.LetGo()),
        new("solve", "[N]", "plays N levels to the end, from the board on show to the board after them", (session, count) => session.Solve(count.Length == 0 ? 1 : int.Parse(count, CultureInfo.InvariantCulture))),
        new("place", "N", "drags N tiles into their cells", (session, tiles) => session.Place((int)Number(tiles))),
        new("go-on", "", "goes on from a solved board to the next one", (session, _) => session.GoOn()),
        new("day", "N", "opens the daily challenge of a day of this month", OpenDay),
        new("duel", "", "waits for an opponent and the countdown, until the duel begins", AwaitDuel),
        new("week", "", "takes the result of a week that is over", TakeWeekResult),
        new("videos", "", "from now on there are rewarded videos, and nobody has to watch them", ShowVideos),
        new("films", "watched|early|none|fail|player", "answers films and breaks in the player's place", (_, answer) => HouseAds.Answer = Enum.Parse<HouseAnswer>(answer, ignoreCase: true)),
        new("country", "XX", "the game is played there; before the start", (session, country) => session.MoveTo(country)),
        new("pieces", "N", "puts N jigsaw pieces into the player's hand", GivePieces),
        new("answer", "right|wrong [N]", "answers N equations of the bonus puzzle", (session, answers) => QuizPlayer.Answer(session.Game, answers)),
        new("level", "relax|expert [N]", "opens the next level of a series, or level N", OpenLevel),
        new("popup", "NAME", "opens a popup by its class name", OpenPopup),
        new("screen", "NAME", "opens a screen by its class name", OpenScreen),
        new("done", "KIND N", "tells the quests that the player has done something: NumberOfEquations, CompleteEquations ...", ReportDone),
        new("skip-tutorial", "", "the player knows the game already; before the start", (session, _) => session.SkipTutorial()),
        new("levels", "N", "as skip-tutorial, with N relax levels done; before the start", (session, levels) => session.SkipTutorial((int)Number(levels))),
        new("curious", "N", "as levels, but features are explained when they open; before the start", (session, levels) => session.SkipTutorial((int)Number(levels), knowsFeatures: false)),
        new("super-user", "", "the player has the makers' tools; before the start", (session, _) => session.BecomeSuperUser()),
        new("wait", "S", "lets S seconds of the game pass", (session, seconds) => session.Wait(Number(seconds))),
        new("key", "NAME", "presses a key: Escape, Enter, Left, A, D5 ...", (session, name) => session.Game.Press(Enum.Parse<Key>(name, ignoreCase: true))),
        new("type", "\"TEXT\"", "types into the field that has the focus", (session, text) => session.Game.Type(text)),
        new("date", "YYYY-MM-DD HH:MM", "the device sleeps until then; before the start, the game begins then", (session, date) => session.GoTo(Date(date))),
        new("minimise", "S", "minimises the window for S seconds", (session, seconds) => session.Game.Minimise(Number(seconds))),
        new("size", "W H", "gives the window another size in pixels", Resize),
        new("capture", "NAME", "writes the picture to NAME.png", (session, name) => session.Capture(name)),
        new("film", "NAME N S", "writes N pictures, one every S seconds", Film),
        new("record", "NAME", "writes what is heard from now on to NAME.wav, and tells how loud it was", (session, name) => session.Record(name)),
        new("real-time", "", "from now on frames take as long as for a player: for honest slow-frames", (session, _) => session.Game.TakesItsTime = true),
        new("slow-frames", "N", "prints the N frames at which the machine has worked longest since the last time", (session, count) => session.TellSlowFrames((int)Number(count))),
        new("memory", "", "prints what the game keeps in memory", (_, _) => Upkeep.TellMemory()),
        new("idle", "", "lets a second pass and prints what was laid out and drawn in it", (session, _) => Upkeep.TellIdleSecond(session.Game)),
        new("tree", "[NAME]", "writes the visible nodes to NAME.txt, or prints them", (session, name) => session.WriteTree(name)),
        new("expect", "\"TEXT\"", "fails unless a visible text contains it", (session, text) => session.Expect(text, isThere: true)),
        new("expect-gone", "\"TEXT\"", "fails while a visible text contains it", (session, text) => session.Expect(text, isThere: false)),
        new("language", "NAME", "changes the player's language: English, French ...", (_, name) => SetLanguage(name)),
        new("offline", "", "cuts the connection", (_, _) => LocalBackend.IsCutOff = true),
        new("online", "", "brings it back", (_, _) => LocalBackend.IsCutOff = false),
        new("restart", "", "closes the game and starts it anew on the same saves", (session, _) => session.Restart()),
        new("kill", "", "as restart, but the game gets no chance to say goodbye", (session, _) => session.Kill()),
        new("save-dir", "DIR", "keeps the player's folder there; before the start", (session, folder) => session.UseSaves(folder)),
    ];

    /// <summary>
    /// Name and usage are padded to 32 columns but not cut: "films" with its answers takes 36, so
    /// its help starts further right than the others.
    /// </summary>
    public static string Help => string.Join('\n', All.Select(verb => $"  {verb.Name + " " + verb.Usage,-32} {verb.Help}"));

    public static void Run(string line, Session session)
    {
        // The limit of two keeps the spaces of the argument: "size 800 600" becomes "size" and
        // "800 600". A line that begins with a space gives an empty first word, which no verb has.
        var parts = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        // The comparison is exact, so "Tap" does not find "tap".
        var verb = All.FirstOrDefault(verb => verb.Name == parts[0])
            ?? throw new FormatException($"there is no step '{parts[0]}'; --help lists them");
        verb.Run(session, Unquote(parts.Length > 1 ? parts[1] : ""));
    }

    private static void Drag(Session session, string places)
    {
        // Exactly one arrow is allowed. The split does not look at quotes, so a text that contains
        // "->" itself gives three parts and is refused.
        if (places.Split("->", StringSplitOptions.TrimEntries) is not [var from, var to])
            throw new FormatException("write: drag A -> B");

        // Run has left quotes on both sides alone, so each side loses its own here. Both places
        // are awaited, the first one first, before the drag begins.
        session.Game.Drag(session.Await(Unquote(from)), session.Await(Unquote(to)));
    }

    private static void OpenLevel(Session session, string level)
    {
        // The services asked for below must exist by then; the null-forgiving mark after
        // TryGetInstance relies on this wait.
        session.AwaitStart();
        var parts = level.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var mode = Enum.Parse<LevelMode>(parts[0], ignoreCase: true);
        var next = DependencyProvider.TryGetInstance<PlayerProgressManager>()!.GetCurrentLevelIndex(mode);
        // Scripts count levels from 1 and the game from 0: "relax 5" opens index 4, and "relax"
        // alone the player's current index.
        var index = parts.Length > 1 ? (int)Number(parts[1]) - 1 : next;
        session.Open(() => ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(index, mode, isRestart: false)));
        // The screen can be on top before its board exists and its intro is over, so all of this
        // is awaited before the next step may touch the board.
        session.Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
    }

    private static void OpenPopup(Session session, string name)
    {
        session.AwaitStart();
        // An unknown class name fails here, before anything is opened.
        var type = CommonUtil.FindType(name) ?? throw new ArgumentException($"there is no '{name}'");
        session.Open(() => ScreenManager.OpenPopupByTypeAsync(type, new ZumScreenData()));
        // A fixed second, since no condition that holds for popups of any class is checked here.
        session.Wait(1);
    }

    private static void OpenScreen(Session session, string name)
    {
        session.AwaitStart();
        var type = CommonUtil.FindType(name) ?? throw new ArgumentException($"there is no '{name}'");
        session.Open(() =>
        {
            ScreenManager.OpenScreenByType(type);
            // OpenScreenByType gives nothing to wait for here, so the delegate returns a delay of
            // one frame; the real wait is the one below.
            return Delay.Frame();
        });
        // The type must match exactly: a screen of a derived class on top does not end the wait.
        session.Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is { IsIntroCompleted: true } top && top.GetType() == type);
    }

    private static void OpenDay(Session session, string day)
    {
        session.AwaitStart();
        var calendar = session.Game.Finish(ScreenManager.OpenScreenAsync<DailyChallengeScreen>()).Screen;
        // A day that is not in the calendar and one that cannot be played end in the same error.
        var item = calendar.Calendar.DateItems.FirstOrDefault(item => item.Day == (int)Number(day) && item.IsPlayable)
            ?? throw new ArgumentException($"there is nothing to win on day {day}");
        // The day has to be chosen before the play button is clicked, since that button belongs to
        // the whole calendar.
        item.Button.Click();
        calendar.PlayButton.Click();
        session.Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is DailyChallengeGameplayScreen { Board: not null, IsIntroCompleted: true });
    }

    /// <summary>
    /// The board is there before the duel begins; only when the touch avoider is inactive too does
    /// the wait end.
    /// </summary>
    private static void AwaitDuel(Session session, string _) => session.Game.AdvanceUntil(
        () => ScreenManager.GetTopScreen() is BattleModeGameplayScreen { Board: not null, TouchAvoider.ActiveSelf: false }, LongestSearch, "The duel");

    private static void TakeWeekResult(Session session, string _)
    {
        // Take looks for the popup once and does not wait for it. With no popup and no rewards
        // pending, the step passes without a word.
        session.AwaitStart();
        WeekResult.Take(session.Game);
    }

    private static void ReportDone(Session session, string what)
    {
        session.AwaitStart();
        // Both words are needed, as in "done CompleteEquations 3"; the check runs after the start,
        // so a malformed line fails only then.
        if (what.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var kind, var count])
            throw new FormatException("write: done KIND N");

        QuestsUpdater.UpdateProgress(new QuestProgressRequest(QuestType.GetEnumValue(kind), (int)Number(count), "playtest"));
    }

    private static void ShowVideos(Session session, string _)
    {
        session.AwaitStart();
        DependencyProvider.ReplaceInstance<AdsManager>(new PretendedAds { HasVideos = true });
    }

    private static void GivePieces(Session session, string pieces)
    {
        session.AwaitStart();
        DependencyProvider.Get<QivJigsawController>().IncrementJigsawPiecesCollected((int)Number(pieces));
    }

    private static void Resize(Session session, string size)
    {
        if (size.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var width, var height])
            throw new FormatException("write: size W H");

        session.Resize((float)Number(width), (float)Number(height));
    }

    private static void Film(Session session, string film)
    {
        if (film.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, var count, var seconds])
            throw new FormatException("write: film NAME N S");

        // "film intro 3 0.5" writes intro-000, intro-001 and intro-002 and lets 1.5 seconds pass,
        // as it waits after the last picture too. A count of 0 writes nothing.
        for (var picture = 0; picture < (int)Number(count); picture++)
        {
            session.Capture($"{name}-{picture:000}");
            session.Wait(Number(seconds));
        }
    }

    private static void SetLanguage(string name)
    {
        // Unlike the steps that call AwaitStart, this one does not wait: it fails when the texts
        // are not there yet.
        var languages = DependencyProvider.TryGetInstance<LocalizationWrapper>()
            ?? throw new InvalidOperationException("the game has not read its texts yet: wait first");
        languages.SetLanguage(name);
        // Reading the language back shows whether the change took hold. The comparison is
        // case-sensitive, so the name must be spelt as the game spells it.
        if (LocalizationManager.Language != name)
            throw new ArgumentException($"there are no texts in '{name}'");
    }

    /// <summary>
    /// Quotes inside mean that the outer two do not belong together: "A" -&gt; "B" stays whole for
    /// Drag to split. A single quote mark alone stays as well.
    /// </summary>
    private static string Unquote(string text) => text is ['"', .. var inner, '"'] && !inner.Contains('"') ? inner : text;

    /// <summary>
    /// The invariant culture makes 0.5 mean the same on any machine. Callers that need a whole
    /// number cast the result, which cuts the fraction: 2.9 becomes 2.
    /// </summary>
    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// A day without a time means midnight. Other forms are refused, not guessed at.
    /// </summary>
    private static DateTime Date(string text) => DateTime.ParseExact(text, ["yyyy-MM-dd HH:mm", "yyyy-MM-dd"], CultureInfo.InvariantCulture);
}
