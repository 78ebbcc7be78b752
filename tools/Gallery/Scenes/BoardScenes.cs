using Engine.Hosting.Headless;
using Gallery.Boards;
using Numora.Look.Widgets;

namespace Gallery.Scenes;

/// <summary>Real levels, in play.</summary>
internal static class BoardScenes
{
    public static GalleryScene[] List { get; } =
    [
        Level("board-medium", "relax", 147),
        Level("board-epic", "expert", 199),
        Level("board-epic-large", "expert", 199, hasLargeFont: true),
        Level("board-daily", "dc", 3),
    ];

    public static GalleryScene Level(string name, string catalogue, int entry, bool hasLargeFont = false) =>
        new(name, page => BoardPage.Open(page, catalogue, entry, hasLargeFont)) { Play = PlaySome, Moments = [1] };

    /// <summary>Solves two thirds and makes a mistake, so that all states are seen.</summary>
    private static void PlaySome(HeadlessGame game, int picture)
    {
        var page = game.Host.Stage.Root.GetInChildren<BoardPage>()!;
        var backdrop = game.Host.Stage.Root.GetInChildren<Backdrop>()!;
        game.AdvanceUntil(() => backdrop.IsPainted && page.Board != null);
        game.Advance(1);
        page.PlaySome(game);
    }
}
