/*
 * Turns boards into gallery scenes: the list uses kept levels, while Find makes a scene for a
 * shipped level from its name. Both go through Scene, whose build step reads the level and puts a
 * BoardPage over a backdrop. Before a picture is taken, the play steps look up that page on the
 * stage and let it act as a player would.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Hosting.Headless;
using Engine.Scene;
using Gallery.Boards;
using Numora.Board;
using Numora.Look.Widgets;

namespace Gallery.Scenes;

/// <summary>Real levels, in play.</summary>
internal static partial class BoardScenes
{
    /// <summary>
    /// The backdrop's chapter for kept levels; shipped ones use their entry number.
    /// </summary>
    private const int Chapter = 15;

    public static GalleryScene[] List { get; } =
    [
        Kept("board-medium", "medium"),
        Kept("board-epic", "epic"),
        Kept("board-epic-large", "epic", hasLargeFont: true),
        Kept("board-daily", "daily", isDaily: true),
        Kept("board-wide", "medium") with { IsWide = true },
        Kept("board-drag", "medium") with { Play = DragOne, Moments = [0.02, 0.04, 0.12, 0.24, 0.4] },
    ];

    /// <summary>Any level, as "expert-12" or "expert-12-large".</summary>
    public static GalleryScene? Find(string name)
    {
        // "expert-12-large" gives catalogue "expert", entry 12 and the large font. Any other form
        // gives null, so that callers can look elsewhere.
        if (Name().Match(name) is not { Success: true } match)
            return null;

        var (catalogue, entry) = (match.Groups[1].Value, int.Parse(match.Groups[2].Value, CultureInfo.InvariantCulture));
        // The level is read only when the page is built, so a scene returned here does not prove
        // that the entry exists.
        return Scene(name, () => LevelFiles.Shipped(catalogue, entry), entry, catalogue == "dc", match.Groups[3].Success);
    }

    private static GalleryScene Kept(string name, string level, bool isDaily = false, bool hasLargeFont = false) =>
        Scene(name, () => LevelFiles.Kept(level), Chapter, isDaily, hasLargeFont);

    private static GalleryScene Scene(string name, Func<PuzzleLevelData> level, int chapter, bool isDaily, bool hasLargeFont) =>
        new(name, page => Open(page, new BoardPage { Level = level(), Title = name, IsDaily = isDaily, HasLargeFont = hasLargeFont }, chapter))
        {
            // One moment means one picture, so the board is played once. "with" can replace both,
            // as board-drag does.
            Play = PlaySome,
            Moments = [1],
        };

    private static void Open(Node page, BoardPage board, int chapter)
    {
        // Made before the board so that it lies behind it.
        Backdrop.Make(page, chapter, soft: true);
        page.Add(board);
    }

    /// <summary>A tile in the hand over its cell, and what follows when it is let go.</summary>
    private static void DragOne(HeadlessGame game, int picture)
    {
        // Picture 0 shows the tile being carried; before picture 1 it is let go, and the later
        // ones only show what follows.
        if (picture == 0)
            game.Host.Stage.Root.GetInChildren<BoardPage>()!.CarryLastTile(game);
        else if (picture == 1)
            game.Host.Stage.Root.GetInChildren<BoardPage>()!.DropTile(game);
    }

    /// <summary>Solves two thirds and makes a mistake, so that all states are seen.</summary>
    private static void PlaySome(HeadlessGame game, int picture)
    {
        // Can ignore the picture's number, because these scenes have a single moment.
        game.Host.Stage.Root.GetInChildren<BoardPage>()!.PlaySome(game);
    }

    /// <summary>
    /// Anchored at both ends, so that names such as "board-medium" are not taken for levels.
    /// </summary>
    [GeneratedRegex("^(relax|expert|dc|battlemode)-([0-9]+)(-large)?$")]
    private static partial Regex Name();
}
