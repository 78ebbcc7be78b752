using System.Collections.Concurrent;
using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Newtonsoft.Json;
using Numora.Board;
using Numora.Constants;
using Numora.Duels.Results;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;

namespace Playtest;

/// <summary>Solves the board on show as a player does: it drags tile after tile into its cell.</summary>
internal sealed class BoardPlayer(HeadlessGame game)
{
    private const double DragSeconds = 0.2;
    private const double SettleSeconds = 0.3;
    private const double Patience = 15;

    private static readonly string[] Catalogues =
    [
        GameConstants.RELAX_CATALOGUE,
        GameConstants.EXPERT_CATALOGUE,
        GameConstants.DAILY_CHALLENGE_CATALOGUE,
        GameConstants.BATTLEMODE_CATALOGUE,
    ];

    private static readonly ConcurrentDictionary<string, List<PuzzleLevelData>> Levels = new();

    /// <summary>The game shows the player a new feature; the script answers. A board on its own has no guides.</summary>
    public static bool GuideWaits => DependencyProvider.TryGetInstance<VelkoSequenceRunner>()?.IsAnyVelkoSequenceRunning() == true;

    /// <summary>An opponent may be faster.</summary>
    private static bool MustStop => GuideWaits || ScreenManager.IsPopupOpen(typeof(GameOverOutroPopup));

    private Node Root => game.Host.Stage.Root;

    /// <summary>There is a board with a cell left to fill and a tile to take. While a hint waits for its cell, there is none.</summary>
    public bool SeesOpenBoard =>
        Root.GetAllInChildren<InputCellView>().Exists(cell => cell.Cell.Value == "" && game.IsReachable(cell.Node))
        && Root.GetAllInChildren<DraggableTileView>().Exists(tile => tile.IsInRack && game.IsReachable(tile.Node));

    /// <summary>Stops where a guide or the end of a duel comes in between.</summary>
    /// <param name="tiles">The most to place.</param>
    public void Solve(int tiles = int.MaxValue)
    {
        var cells = Root.GetAllInChildren<InputCellView>();
        if (cells.Count == 0)
            throw new InvalidOperationException("there is no board on show");

        var answers = FindAnswers(cells[0].Cell.Grid!);
        foreach (var cell in cells.Where(cell => cell.Cell.Value != answers[(cell.Cell.Row, cell.Cell.Column)]).Take(tiles))
            if (cell.Alive() && !MustStop)
                Fill(cell, answers);
    }

    private void Fill(InputCellView cell, Dictionary<(int Row, int Column), string> answers)
    {
        var answer = answers[(cell.Cell.Row, cell.Cell.Column)];
        var tiles = Root.GetAllInChildren<DraggableTileView>().Where(tile => tile.NumberText == answer).ToList();
        var tile = tiles.Find(tile => tile.IsInRack) ?? tiles.Find(IsMisplaced)
            ?? throw new InvalidOperationException($"there is no tile {answer} left for cell {cell.Cell}");
        AwaitHands(tile, cell);
        if (MustStop)
            return;

        Carry(tile, Flat(cell.Node.Rect.WorldCentre));
        game.Advance(SettleSeconds);
        if (cell.Alive() && cell.Cell.Value != answer && !MustStop)
            throw new InvalidOperationException($"tile {answer} did not stay in cell {cell.Cell}");

        bool IsMisplaced(DraggableTileView tile) =>
            tile.InputCellView is { Cell: var other } && answers[(other.Row, other.Column)] != answer;
    }

    private void AwaitHands(DraggableTileView tile, InputCellView cell) => game.AdvanceUntil(
        () => MustStop || game.IsReachable(tile.Node) && game.IsReachable(cell.Node), Patience, $"A free way for tile {tile.NumberText}");

    /// <summary>A tile floats beside the pointer: the pointer goes where the tile comes to lie over the cell.</summary>
    private void Carry(DraggableTileView tile, Vector2 goal)
    {
        var pointer = Flat(tile.Node.Rect.WorldCentre);
        game.Press(pointer);
        game.MoveTo(pointer, goal, DragSeconds);
        var beside = goal + goal - Flat(tile.Node.Rect.WorldCentre);
        game.MoveTo(goal, beside, DragSeconds / 2);
        game.Release(beside);
    }

    /// <summary>The shipped level with the same given cells says what belongs into the others.</summary>
    private Dictionary<(int Row, int Column), string> FindAnswers(Grid grid)
    {
        foreach (var level in Catalogues.SelectMany(ReadLevels))
            if (level.Rows == grid.RowCount && level.Columns == grid.ColumnCount && IsShown(level, grid))
                return level.GridData.ToDictionary(cell => (cell.Row, cell.Column), cell => cell.Value!);

        throw new InvalidOperationException("no shipped level looks like the board on show");
    }

    private IEnumerable<PuzzleLevelData> ReadLevels(string key) => Levels.GetOrAdd(key, _ => [.. ReadFile(key)]);

    private IEnumerable<PuzzleLevelData> ReadFile(string key)
    {
        var file = File.ReadAllText(Path.Combine(game.Host.ContentFolder, "levels", key + ".json"));
        var catalogue = JsonConvert.DeserializeObject<LevelCatalogue>(file)!;
        return Enumerable.Range(0, catalogue.Count).Select(catalogue.Load);
    }

    private static bool IsShown(PuzzleLevelData level, Grid grid)
    {
        var listed = grid.GridCells.Cast<Cell>().Count(cell => cell.CellType == CellType.Equation);
        return listed == level.GridData.Count && level.GridData.TrueForAll(
            cell => grid.GridCells[cell.Row, cell.Column] is { CellType: CellType.Equation } shown
                && (shown.IsInputCell || shown.Value == cell.Value));
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
