/*
 * Plays five hundred random moves on shipped levels and checks again and again that each tile is
 * in exactly one place. MakeAnyMove draws one action, from taps and drags to undo, hints, a
 * changed window or a restart, and AssertAllTilesThere compares rack, cells and views once the
 * tiles have had time to land. At the end TakeAllBack undoes what can be undone. The level is kept
 * in a field because restarts open it again and the checks need its number of tiles.
 */
using System.Numerics;
using Engine.Hosting;
using Newtonsoft.Json;
using Numora.Board;

namespace Numora.Tests.Board.Play;

/// <summary>Nobody plays in an orderly way: whatever happens in whatever order, no tile is ever lost or doubled.</summary>
public sealed class RandomPlayTests : BoardRun
{
    private Random _random = new(1);
    private PuzzleLevelData _level = new();
    /// <summary>
    /// Tells whether the present board has had a hint, whose tile no undo brings back to the rack.
    /// </summary>
    private bool _hadHint;

    [Theory]
    [InlineData("relax", 3, false)]
    [InlineData("relax", 400, true)]
    [InlineData("expert", 120, true)]
    [InlineData("expert", 199, false)]
    [InlineData("dc", 17, false)]
    [InlineData("battlemode", 60, true)]
    public void No_tile_is_lost_in_five_hundred_moves(string catalogue, int entry, bool withHints)
    {
        // The entry is the seed, so a failing run repeats move by move, and the message names the
        // move.
        _random = new Random(entry);
        Game.Host.Stage.WideReference = NumoraGame.WideCanvas;
        var file = Path.Combine(GameHost.Require().ContentFolder, "levels", $"catalogue_{catalogue}.json");
        _level = JsonConvert.DeserializeObject<LevelCatalogue>(File.ReadAllText(file))!.Load(entry);
        Open(_level);

        for (var move = 0; move < 500; move++)
        {
            // Without an action stack there is no game in progress, and the moves below would have
            // nothing to work on.
            if (Record.ActionStack == null)
                BeginAgain();
            MakeAnyMove(withHints);
            // Two times in three the next move follows at once, while tiles may still be flying;
            // otherwise they get 0.8 seconds to land before the check.
            if (_random.Next(3) > 0)
                continue;

            Advance(0.8);
            AssertAllTilesThere($"{catalogue} {entry}, move {move}");
        }

        TakeAllBack();
    }

    /// <summary>The level was solved by chance.</summary>
    private void BeginAgain()
    {
        _hadHint = false;
        Open(_level);
    }

    private void MakeAnyMove(bool withHints)
    {
        // Cases whose condition fails fall to a later one: without hints, 2 becomes an undo, and
        // with an empty stack the undo numbers become a tap on a cell.
        switch (_random.Next(40))
        {
            case 0:
                EndAndReturn();
                break;
            case 1:
                UseLargeFont(_random.Next(2) == 0);
                break;
            case 2 when withHints:
                GiveHint();
                break;
            case 3:
                ChangeWindowInMidDrag();
                break;
            case < 10 when Record.ActionStack!.Count > 0:
                Play.Touch.DoUndo();
                break;
            case < 20:
                Game.Tap(AnyCell());
                break;
            case < 25:
                Game.Tap(AnyTile());
                break;
            default:
                // One drag in five ends at a fixed place away from the cells instead of on one.
                Game.Drag(_random.Next(2) == 0 ? AnyTile() : AnyCell(), _random.Next(5) == 0 ? new Vector2(600, 100) : AnyCell(), 0.05);
                break;
        }
    }

    /// <summary>In the midst of a drag or a flight, as it may come.</summary>
    private void EndAndReturn()
    {
        // Half of the restarts come while the pointer still holds whatever lay in the cell.
        if (_random.Next(2) == 0)
        {
            var from = AnyCell();
            Game.Press(from);
            Game.MoveTo(from, from + new Vector2(40, 300), 0.05);
        }

        Restart();
        Open(_level);
    }

    private void ChangeWindowInMidDrag()
    {
        Game.Press(_random.Next(2) == 0 ? AnyTile() : AnyCell());
        Game.MoveTo(AnyCell(), AnyCell(), 0.05);
        // The size changes while the pointer is down, so the release looks up its cell in the new
        // layout.
        Game.Resize(_random.Next(100, 600), _random.Next(200, 320));
        Game.Release(AnyCell());
    }

    private void GiveHint()
    {
        var open = Play.Grid.InputCellViews.Where(view => string.IsNullOrEmpty(view.Cell.Value) && !view.IsPowerUpUsedCell).ToList();
        // Three draws in four are dropped, since each hint takes a tile out of play for good.
        if (open.Count == 0 || _random.Next(4) > 0)
            return;

        var cell = open[_random.Next(open.Count)].Cell;
        // The level data still holds the solution of the cell, which the board itself shows as
        // empty.
        var number = _level.GridData.Find(listed => listed.Row == cell.Row && listed.Column == cell.Column)!.Value;
        // The right tile may lie in another cell just now; then there is no hint.
        if (Play.Rack.GetTileInRack(number) is not { } tile)
            return;

        Play.Touch.PerformHintPowerUpCellAction(tile.DraggableTileView, (InputCellView)cell.CellView!, ActionSource.PickHintPowerup);
        _hadHint = true;
    }

    private void AssertAllTilesThere(string when)
    {
        // The rack writes its tiles as "id:number", separated by commas; ids are compared because
        // numbers may occur twice.
        var inRack = Play.Rack.ToString().Split(',', StringSplitOptions.RemoveEmptyEntries).Select(tile => int.Parse(tile.Split(':')[0]));
        var inCells = Play.Grid.InputCells.Where(cell => !string.IsNullOrEmpty(cell.Value)).Select(cell => cell.DraggableTileId);
        var all = inRack.Concat(inCells).Order().ToList();
        // Sorted, the ids must be 0, 1, 2 and so on without a gap: a lost tile leaves a hole, a
        // doubled one appears twice.
        Assert.True(all.SequenceEqual(Enumerable.Range(0, _level.rackElements!.Count)), $"{when}: {string.Join(' ', all)}");
        foreach (var tile in Play.Rack.ToString().Split(',', StringSplitOptions.RemoveEmptyEntries).Select(tile => Play.Rack.GetTileInRack(tile.Split(':')[1])!))
            Assert.Equal(Play.Rack.GetDraggableTilePosition(tile), tile.DraggableTileView.Node.Rect.Position, Nearly);
        // Cell data and view must agree on the tile, or on there being none. Cells filled by a
        // hint are left out.
        Assert.All(Play.Grid.InputCellViews.Where(view => !view.IsPowerUpUsedCell), view => Assert.Equal(
            view.Cell.DraggableTileId, view.DraggableTile?.TileId ?? Numora.Board.Cell.NoTile));
    }

    private void TakeAllBack()
    {
        while (Record.ActionStack is { Count: > 0 })
            Play.Touch.DoUndo();
        Advance(1);
        AssertAllTilesThere("After all undos");
        // After a hint its tile stays in the cell, so the rack is full again only without one.
        if (!_hadHint)
            Assert.Equal(_level.rackElements!.Count, Play.Rack.GetCurrentRackElementsCount());
    }

    private Vector2 AnyCell() => At(Play.Grid.InputCellViews[_random.Next(Play.Grid.InputCellViews.Count)].Node.Rect.Position);

    private Vector2 AnyTile()
    {
        var numbers = Play.Rack.ToString().Split(',', StringSplitOptions.RemoveEmptyEntries);
        // An empty rack has no tile to offer, so a cell is taken instead.
        return numbers.Length == 0 ? AnyCell() : Place(numbers[_random.Next(numbers.Length)].Split(':')[1]);
    }

    private static bool Nearly(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.5f;

    private static Vector2 At(Vector3 place) => new(place.X, place.Y);
}
