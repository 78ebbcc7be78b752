/*
 * Tests the strip under the board: when it appears, what it leaves free, how it shares its place
 * with notices and how it treats keys. The tests stand in an abstract class and run once for each
 * window shape derived from it at the end. Open brings up a level and waits until it is at rest;
 * the helpers below it compare places in world coordinates and count draws.
 */
using Engine.Input;
using Engine.Scene;
using Numora.Board;
using Numora.Home;
using Numora.Leaderboard;
using Numora.Play.Series;
using Numora.Screens;
using Numora.Tests.Screens;
using Tolvane.Economy;
using Tolvane.Footer;
using Tolvane.House;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Breaks;

/// <summary>The strip under the board, for a player who has seen ten levels.</summary>
public abstract class StripTests(float width, float height, float strip = 180) : RunningGame(width, height)
{
    protected override HouseAnswer Films => HouseAnswer.Player;

    /// <summary>
    /// Searched for on the stage at each read, so it turns null as soon as the strip is gone.
    /// </summary>
    private HouseStrip? Strip => Game.Host.Stage.Root.GetInChildren<HouseStrip>();

    [Fact]
    public void It_covers_nothing_and_an_idle_second_with_it_draws_nothing()
    {
        // Level 10 is index 9 and still has no strip; level 11 is index 10, the first with ten
        // levels behind it.
        Open(level: 10);
        Assert.Null(Strip);
        Open(level: 11);
        Assert.NotNull(Strip);

        var screen = ScreenManager.GetTopScreen()!.Container!.Node;
        var touched = screen.GetAllInChildren<InputCellView>().Select(cell => cell.Node)
            .Concat(screen.GetAllInChildren<DraggableTileView>().Select(tile => tile.Node))
            .Concat(screen.GetAllInChildren<VelkoButton>().Where(button => button.Interactable).Select(button => button.Node))
            .ToList();
        Assert.True(touched.Count > 10);
        // A node fails if it cannot be reached by touch or if it reaches down into the strip.
        // Paths are compared so that a failure names the nodes.
        Assert.Empty(touched.Where(node => !Game.IsReachable(node) || Overlaps(node)).Select(node => node.Path));

        Advance(5);
        // One quiet run of 60 frames among ten is enough, so a single passing movement does not
        // fail the test.
        Assert.Contains(Enumerable.Range(0, 10), _ => CountDraws() == 0);
    }

    [Fact]
    public void It_goes_with_a_gift_and_makes_room()
    {
        Open(level: 11);
        var room = ScreenManager.GetTopScreen()!.Container!.ContentContainer.Rect;
        // The height is kept as a number before the next level opens, since the screen is then
        // looked up anew. Without the strip the content must grow by the strip's height, give or
        // take 20.
        var small = room.Height;
        Get<NoAdsManager>().SetAdsFreeRewarded(true);
        Open(level: 12);
        Assert.Null(Strip);
        Assert.Equal(small + strip, ScreenManager.GetTopScreen()!.Container!.ContentContainer.Rect.Height, 20f);
    }

    [Fact]
    public void A_notice_takes_the_place_of_its_words()
    {
        Open(level: 11);
        var words = Strip!.Node.GetInChildren<NoticeRoom>()!.Group;
        Notices.Show("Here");
        Advance(0.5);
        // The words are hidden by their alpha, and the notice stands at the strip's height.
        Assert.Equal((0, true), (words.Alpha, IsOnStrip(Game.Find("Here").Parent!)));
        // A tap on the strip while the notice covers its words must not leave the level. After
        // three seconds the words are back, and the same tap leads away.
        Game.Tap(Strip.Plate);
        Advance(3);
        Assert.IsType<ModeGameplayScreen>(ScreenManager.GetTopScreen());

        Assert.Equal(1, words.Alpha);
        Game.Tap(Strip.Plate);
        Advance(1);
        Assert.IsNotType<ModeGameplayScreen>(ScreenManager.GetTopScreen());
    }

    [Fact]
    public void Keys_pass_it_and_go_on_where_a_tap_would()
    {
        Open(level: 11);
        // As after the last tile: nothing else can be pressed.
        ((ModeGameplayScreen)ScreenManager.GetTopScreen()!).TouchAvoider.SetActive(true);
        Game.Press(Key.Down);
        Game.Finish(ScreenManager.OpenPopupAsync<GameOverLeaderBoardPopup>(EveryScreenTests.Arguments[typeof(GameOverLeaderBoardPopup)]()));
        Game.AdvanceUntil(() => Game.Shows("Tap to continue"));
        // The first ends what moves, the second goes on.
        for (var press = 0; press < 2; press++)
        {
            // Both keys must act on the popup. If Enter reached the strip instead, the player
            // would leave the level, as with a tap, and the last check would fail.
            Game.Press(Key.Down);
            Game.Press(Key.Enter);
            Advance(0.5);
        }

        Assert.False(ScreenManager.IsAnyPopupOpen());
        Assert.IsType<ModeGameplayScreen>(ScreenManager.GetTopScreen());
    }

    [Fact]
    public void Without_it_a_notice_stands_on_the_tabs()
    {
        Get<NoAdsManager>().SetAdsFreeRewarded(true);
        Game.Finish(ScreenManager.OpenScreenAsync<HomeScreen>());
        Notices.Show("Here");
        Advance(0.5);
        var (notice, tabs) = (Game.Find("Here").Parent!.Rect, Game.Host.Stage.Root.GetInChildren<BaseFooter>()!.TabContainer.Rect);
        // The gap between the lower edge of the notice and the upper edge of the tabs, both turned
        // into world coordinates. It may be 0 to 50; a negative gap would mean that the notice
        // covers the tabs.
        Assert.InRange(notice.LocalToWorld(new(0, -notice.Height / 2, 0)).Y - tabs.LocalToWorld(new(0, tabs.Height / 2, 0)).Y, 0, 50);
    }

    /// <summary>
    /// Takes a level counted from 1. After the intro, seven more seconds pass so that opening
    /// movements do not disturb the measurements.
    /// </summary>
    private void Open(int level)
    {
        Get<PlayerProgressManager>().SetLevelIndex(level - 1, LevelMode.Relax);
        Game.Finish(ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(level - 1, LevelMode.Relax, isRestart: false)));
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
        Advance(7);
    }

    /// <summary>
    /// True if the centres lie at the same height, within one unit, and the node is lower than the
    /// strip's expected height.
    /// </summary>
    private bool IsOnStrip(Node node) => Math.Abs(node.Rect.WorldCentre.Y - Strip!.Plate.Rect.WorldCentre.Y) < 1 && node.Rect.Height < strip;

    /// <summary>
    /// Compares the node's lower edge with the strip's upper edge. With that edge at 180, a node
    /// whose lower edge is at 170 overlaps and one at 190 does not. Sideways position plays no
    /// part, as the strip lies at the bottom.
    /// </summary>
    private bool Overlaps(Node node)
    {
        var top = Strip!.Plate.Rect.LocalToWorld(new(0, Strip.Plate.Rect.Height / 2, 0)).Y;
        return node.Rect.LocalToWorld(new(0, -node.Rect.Height / 2, 0)).Y < top;
    }

    /// <summary>
    /// Steps 60 frames and returns by how much the renderer's count of draws has grown, so 0 means
    /// that nothing was drawn anew.
    /// </summary>
    private long CountDraws()
    {
        var draws = Game.Host.Renderer.DrawCount;
        for (var frame = 0; frame < 60; frame++)
            Game.Step();
        return Game.Host.Renderer.DrawCount - draws;
    }
}

public sealed class StripInAPhoneShapeTests() : StripTests(1179, 2556);

public sealed class StripInATabletShapeTests() : StripTests(1917, 2556);

/// <summary>
/// Here the strip is expected to be 88 high instead of 180, which the checks of the freed room and
/// of the notice's height use.
/// </summary>
public sealed class StripInAWideWindowTests() : StripTests(2560, 1440, strip: 88);
