using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Gallery.Boards;
using Numora.Board;
using Numora.Tests.Progress;
using Tolvane.Preferences;

namespace Numora.Tests.Board.Play;

/// <summary>
/// A board under a scripted pointer, on real save files. Cells go by their letters in reading order, tiles by their
/// numbers.
/// </summary>
public abstract class BoardRun() : ProgressRun(new HeadlessOptions { Size = new Vector2(118, 256) })
{
    private static readonly Vector2 Nowhere = new(1000, 60);

    private PlayableBoard? _play;

    internal PlayableBoard Play => _play!;

    internal LevelProgressData Record => Boards.RelaxLevelProgress;

    private protected void Open(PuzzleLevelData level)
    {
        _play?.Dispose();
        _play = new PlayableBoard(Scene, level, Record);
        Game.Step();
    }

    /// <summary>"4>a" drags a tile into a cell, "a>b" from cell to cell, "4>" away from all; "a" and "4" tap; "undo", "hint a4".</summary>
    private protected void Do(string move)
    {
        if (move == "undo")
            Play.Touch.DoUndo();
        else if (move.StartsWith("hint ", StringComparison.Ordinal))
            Play.Touch.PerformHintPowerUpCellAction(Tile(move[6..])!, Cell(move[5..6]), ActionSource.NormalHintPowerup);
        else if (move.Split('>') is [var from, var to])
            Drag(Place(from), to.Length == 0 ? Nowhere : Place(to));
        else
            Game.Tap(Place(move));
    }

    private protected InputCellView Cell(string letter) => Play.Grid.InputCellViews[letter[0] - 'a'];

    private protected DraggableTileView? Tile(string number) => Play.Rack.GetTileInRack(number)?.DraggableTileView;

    private protected void UseLargeFont(bool isLarge) => Get<CommonPrefsManager>().LargeFontEnabled = isLarge;

    /// <summary>What lies in the cells, and the rack: "4 - - - | 5 7 9".</summary>
    private protected string State =>
        $"{string.Join(' ', Play.Grid.InputCells.Select(cell => string.IsNullOrEmpty(cell.Value) ? "-" : cell.Value))} | "
        + string.Join(' ', Play.Rack.ToString().Split(',', StringSplitOptions.RemoveEmptyEntries).Select(tile => tile.Split(':')[1]));

    public override void Dispose()
    {
        _play?.Dispose();
        base.Dispose();
    }

    /// <summary>By a detour, so that a way back to the same place is a drag too.</summary>
    private void Drag(Vector2 from, Vector2 to)
    {
        var detour = from + new Vector2(0, 150);
        Game.Press(from);
        Game.MoveTo(from, detour, 0.05);
        Game.MoveTo(detour, to, 0.05);
        Game.Release(to);
    }

    private protected Vector2 Place(string name)
    {
        Node node = char.IsLetter(name[0]) ? Cell(name).Node : Tile(name)!.Node;
        var place = node.Rect.WorldCentre;
        return new Vector2(place.X, place.Y);
    }
}
