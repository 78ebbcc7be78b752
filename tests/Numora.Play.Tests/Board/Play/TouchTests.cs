/*
 * Drives a small board by pointer, keyboard and hints, and checks what each gesture does to cells,
 * rack, undo records and sounds. The constructor opens the same board for each test; some open it
 * again, or another, to see what was kept. Moves are written in the short notation of Do: Play
 * waits after each one, while Do alone lets the next begin with tiles still in flight. State then
 * shows cells and rack as one line.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Numora.Board;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Tests;

namespace Numora.Tests.Board.Play;

public sealed class TouchTests : BoardRun
{
    /// <summary>
    /// Reading order gives the cells the letters a to d and the tiles the ids 0 to 3 for 4, 7, 5
    /// and 9. The empty rows keep the two equations apart.
    /// </summary>
    private static readonly string[] Rows = ["3 + [4] = [7]", ". . . . .", ". . . . .", "[5] + 2 = [9]"];
    private const string Start = "- - - - | 4 5 7 9";

    private readonly RecordedTracks _tracks;

    public TouchTests()
    {
        _tracks = new RecordedTracks();
        Open(BoardFixture.Level(Rows));
    }

    /// <summary>Records are kind, source cell, target cell, tile, displaced tile; the cells are 2, 4, 15 and 19, the tiles 0 to 3.</summary>
    [Theory]
    [InlineData("4>a", "4 - - - | 5 7 9", "1 -1 2 0 -1", "pick")]
    [InlineData("4>", Start, "", "pick release")]
    [InlineData("4", Start, "", "pick retrieve")]
    [InlineData("4>a 5>a", "5 - - - | 4 7 9", "1 -1 2 0 -1, 1 -1 2 2 0", "pick pick")]
    [InlineData("4>a a>c", "- - 4 - | 5 7 9", "1 -1 2 0 -1, 2 2 15 0 -1", "pick")]
    [InlineData("4>a 5>c a>c", "5 - 4 - | 7 9", "1 -1 2 0 -1, 1 -1 15 2 -1, 2 2 15 0 -1", "pick pick")]
    [InlineData("4>a a>a", "4 - - - | 5 7 9", "1 -1 2 0 -1", "pick")]
    [InlineData("4>a a>", Start, "1 -1 2 0 -1, 0 2 -1 0 -1", "pick retrieve")]
    [InlineData("a 4", "4 - - - | 5 7 9", "1 2 2 0 -1", "select_cell pick select_place")]
    [InlineData("a a 4", Start, "", "select_cell pick retrieve")]
    [InlineData("4>a a 9", "9 - - - | 4 5 7", "1 -1 2 0 -1, 1 2 2 3 0", "pick select_cell pick select_place")]
    public void A_release_decides_the_move(string moves, string state, string records, string rows)
    {
        Play(moves);

        Assert.Equal(state, State);
        Assert.Equal(records, string.Join(", ", Record.ActionStack!.Select(Write)));
        // Only the third word of the game's rows is compared, and rows that say "play" there are
        // passed over.
        Assert.Equal(rows, string.Join(' ', _tracks.Rows.Select(row => row.Split(' ')).Where(row => row is ["game", _, not "play", ..]).Select(row => row[2])));

        var sources = new List<ActionSource>();
        // Registered only after the moves, so the list holds nothing but the changes made by undo.
        Signals.Register<CellStateChangedSignal>(signal => sources.Add(signal.ActionMetaData.ActionSource));
        while (Record.ActionStack!.Count > 0)
            Play("undo");
        Assert.Equal(Start, State);
        Assert.All(sources, source => Assert.Equal(ActionSource.UndoAction, source));
    }

    /// <summary>
    /// The reach lies between 99 and 101 units from the centre of the cell.
    /// </summary>
    [Theory]
    [InlineData(99, "4 - - - | 5 7 9")]
    [InlineData(101, Start)]
    public void A_tile_falls_into_a_cell_within_reach(float distance, string state)
    {
        Game.Press(Place("4"));
        Game.MoveTo(Place("4"), Place("a"), 0.5);
        var tile = Tile("4")!.Node.Rect.Position;
        // A held tile doesn't stand exactly at the pointer. Taking off this difference puts the
        // tile itself, not the pointer, at the wanted distance.
        var miss = new Vector2(tile.X, tile.Y) - Place("a");
        var place = Place("a") + new Vector2(0, distance) - miss;
        Game.MoveTo(Place("a"), place, 0.1);
        Game.Release(place);
        Advance(0.5);

        Assert.Equal(state, State);
    }

    [Fact]
    public void A_held_tile_stands_at_the_pointer_in_the_same_frame()
    {
        var tile = Tile("9")!.Node.Rect;
        var from = Place("9");
        Game.Press(from);
        Game.MoveTo(from, from + new Vector2(0, 300), 0.3);
        // The offset between tile and pointer, measured once the tile has had time to settle under
        // it.
        var grip = tile.Position - new Vector3(from + new Vector2(0, 300), 0);

        // A move of no duration leaves no time to catch up, so a tile that trailed behind would be
        // found short of the place.
        Game.MoveTo(from + new Vector2(0, 300), new Vector2(200, 1500), 0);

        Assert.Equal(new Vector3(200, 1500, 0) + grip, tile.Position);
        Assert.InRange(grip.Length(), 1, 20);
        Game.Release(new Vector2(200, 1500));
    }

    [Fact]
    public void Moves_in_quick_succession_all_arrive()
    {
        Do("a");
        Do("4");
        Do("b");
        Do("7");
        // Both tiles have left the rack, but the 7 is still flying: a cell gets its value only
        // when the tile arrives.
        Assert.Equal("4 - - - | 5 9", State);
        Advance(0.5);
        Assert.Equal("4 7 - - | 5 9", State);

        // The second undo comes while the first may still be under way; neither may be lost.
        Do("undo");
        Do("undo");
        Advance(0.5);
        Assert.Equal(Start, State);
    }

    [Fact]
    public void Tiles_on_their_way_find_their_slots_in_a_window_that_changes()
    {
        Do("4>a");
        // Do doesn't wait, so the window changes while the rack is still closing up. The 9 must
        // end in its slot of the new layout, not the old.
        Game.Resize(118, 320);
        Advance(0.5);

        Assert.Equal("4 - - - | 5 7 9", State);
        var tile = base.Play.Rack.GetTileInRack("9")!;
        Assert.Equal(0, Vector3.Distance(base.Play.Rack.GetDraggableTilePosition(tile), tile.DraggableTileView.Node.Rect.Position), 0.5f);
    }

    [Fact]
    public void The_keyboard_plays_too()
    {
        var undo = Buttons.Square(Scene, "undo", 0, 2300);
        // The click is wired here, while SetUndoButton hands the button to the touch code;
        // Control+Z must then take the move back.
        undo.DoOnClick += base.Play.Touch.DoUndo;
        base.Play.Touch.SetUndoButton(undo);

        Game.Host.Input.Focus.Set(Cell("a"));
        Game.Press(Key.Enter);
        Game.Host.Input.Focus.Set(Tile("7"));
        Game.Press(Key.Space);
        Advance(0.5);
        Assert.Equal("7 - - - | 4 5 9", State);

        Game.Press(Key.Z, KeyModifiers.Control);
        Advance(0.5);
        Assert.Equal(Start, State);
    }

    [Fact]
    public void A_move_that_was_broken_off_cannot_be_taken_back()
    {
        var undo = Buttons.Square(Scene, "undo", 0, 2300);
        base.Play.Touch.SetUndoButton(undo);
        Play("4>a");
        // The tile stays in its cell, but nothing is left to undo, so the button can only be on
        // because of the drag below.
        base.Play.Touch.ResetActionStack();

        Game.Press(Place("a"));
        Game.MoveTo(Place("a"), Place("c"));
        Assert.True(undo.Interactable);
        // Cancelling puts the tile back into its cell without a record, and the button must go off
        // again.
        Game.Feed.PointerCancelled(0, isMouse: true);
        Advance(0.5);

        Assert.Equal("4 - - - | 5 7 9", State);
        Assert.False(undo.Interactable);
    }

    [Fact]
    public void Another_finger_changes_nothing()
    {
        Game.Press(Place("4"));
        // Pointer 1 drags the 9 to a cell while the mouse holds the 4. A step after each event
        // gives it a frame of its own, so it can't be missed.
        Game.Feed.PointerPressed(1, Place("9"), isMouse: false);
        Game.Step();
        Game.Feed.PointerMoved(1, Place("a"), isMouse: false);
        Game.Step();
        Game.Feed.PointerReleased(1, Place("a"), isMouse: false);
        Game.Step();
        Game.Release(Place("4"));
        Advance(0.5);

        Assert.Equal(Start, State);
    }

    [Fact]
    public void A_hint_stays_and_ends_the_undo()
    {
        Play("7>a");
        // The hint puts a 5 into b. The drags and taps that follow must neither move it nor
        // replace it.
        Do("hint b5");
        Advance(1);
        Play("9>b b>c b 9");

        Assert.Equal("7 5 - - | 4 9", State);
        // The hint clears the record of the earlier 7 as well, and its own tile, number 2, leaves
        // the registry.
        Assert.Empty(Record.ActionStack!);
        Assert.Null(Get<TileRegistry>().GetDraggableTileView(2));

        // A new font lays the board out again, which must not bring the hinted tile back.
        UseLargeFont(true);
        Advance(0.1);
        Assert.Equal("7 5 - - | 4 9", State);
    }

    [Fact]
    public void Another_font_lays_all_out_as_if_it_had_been_there_before()
    {
        Play("4>a 7>c");
        // The mouse leaves first, so that no trace of hovering gets into the comparison.
        Game.Feed.MouseLeft();
        UseLargeFont(true);
        Advance(0.5);
        var changed = WriteLayout();

        // Opened anew with the large font already on and the same tiles placed; each graphic must
        // match.
        Open(BoardFixture.Level(Rows));
        Advance(0.5);

        Assert.Equal(WriteLayout(), changed);
    }

    [Fact]
    public void A_board_that_opens_again_finds_its_painted_bed()
    {
        // The same level gives an equal painted part, though the board is new; a board of another
        // shape must not get it.
        var bed = FindBed();
        Open(BoardFixture.Level(Rows));
        Assert.Equal(bed, FindBed());
        Open(BoardFixture.Level("3 + [4] = [7]"));
        Assert.NotEqual(bed, FindBed());

        Part? FindBed() => base.Play.References.CellsContainer.Find("Bed")!.Get<PartView>()!.Part;
    }

    [Fact]
    public void A_hint_in_flight_outlives_the_end_of_the_game()
    {
        Do("hint a4");
        // Long enough to start the flight, too short to end it; the restart must still find the 4
        // in its cell.
        Advance(0.1);

        Restart();
        Open(BoardFixture.Level(Rows));

        Assert.Equal("4 - - - | 5 7 9", State);
        // The cell is filled, but its equation still lacks the result, so it is neither right nor
        // wrong.
        Assert.Equal(EquationState.Invalid, Cell("a").Cell.CellState);
    }

    [Fact]
    public void A_solved_board_is_told_once_one_frame_later()
    {
        var solved = new List<LevelCompleteSignal>();
        Signals.Register<LevelCompleteSignal>(solved.Add);

        // The first equation is right, but d is still empty, so this board isn't solved. The
        // smaller one that follows is, and must be the only one reported.
        Play("4>a 7>b 5>c");
        Assert.Empty(solved);
        Open(BoardFixture.Level("3 + [4] = [7]"));
        Play("4>a 7>b");

        Assert.Equal(2, Assert.Single(solved).InputCount);
        Assert.Single(solved[0].Equations);
    }

    /// <summary>Every place, size and text size on the board.</summary>
    private string WriteLayout() => string.Join('\n', base.Play.References.Node.GetAllInChildren<Graphic>(inactive: true)
        .Select(graphic => $"{graphic.Node.Path} {graphic.Node.Rect.Position:0.0} {graphic.Node.Rect.Size:0.0} {(graphic as TextLabel)?.FontSize:0.0}")
        .Order(StringComparer.Ordinal));

    /// <summary>
    /// Invariant, because the minus sign of -1 could differ with the culture of the machine.
    /// </summary>
    private static string Write(GamePlayActionData record) => FormattableString.Invariant(
        $"{(int)record.GameplayActionEnum} {record.SourceCellTileId} {record.TargetCellTileId} {record.SourceDraggableTileId} {record.TargetDraggableTileId}");

    /// <summary>
    /// Hides the property of the same name, so the board is reached through base.Play in this
    /// class. The 0.4 seconds let a tile land before the next move.
    /// </summary>
    private new void Play(string moves)
    {
        foreach (var move in moves.Split(' '))
        {
            Do(move);
            Advance(0.4);
        }
    }
}
