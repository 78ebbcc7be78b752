using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;

namespace Numora.Jigsaw.Puzzles;

/// <summary>A picture under its covers, and the tiles that fly onto it.</summary>
internal sealed class PuzzleView : Component
{
    private const float RimFade = 0.2f;
    private const float HighestScale = 2;
    private const float FirstTurn = -14;

    private Sprite _picture = null!;
    private int _rows;

    public required CoveredPicture Picture { get; init; }

    /// <summary>Above everything else, and not cut by the frame.</summary>
    public required Node Flights { get; init; }

    public required ParticleEmitter Sparks { get; init; }

    private float Cell => Picture.Node.Rect.Width / _rows;

    public async Task Show(Sprite picture, int rows, IEnumerable<(int Row, int Column)> covered)
    {
        await Picture.Show(picture, rows, covered);
        (_picture, _rows) = (picture, rows);
    }

    /// <summary>A tile sets out for its place. It turns upright, rises towards the player and comes down.</summary>
    /// <param name="from">The middle of where it begins.</param>
    /// <param name="riseSeconds">Until it is nearest to the player.</param>
    /// <param name="dropSeconds">From there into its place.</param>
    public Node Fly(int row, int column, Node from, float riseSeconds, float dropSeconds)
    {
        var tile = MakeTile(row, column);
        tile.Rect.Position = from.Rect.WorldCentre;
        tile.Rect.RotationZ = FirstTurn;

        var ease = Theme.Style.Motion.Ease;
        Tween.Anchored(tile.Rect, Vector2.Zero, riseSeconds + dropSeconds, ease.Out);
        Tween.Rotation(tile.Rect, 0, riseSeconds, ease.Out);
        Tween.Scale(tile.Rect, HighestScale, riseSeconds, ease.Out)
            .OnComplete(() => Tween.Scale(tile.Rect, 1, dropSeconds, ease.Fall));
        return tile;
    }

    /// <summary>A loose tile that lies in its place.</summary>
    public Node MakeTile(int row, int column)
    {
        var tile = new Node("Tile", Flights);
        var picture = TilePictures.Make(_picture, _rows, row, column, Cell);
        // Its place moves with the picture.
        tile.Rect.Place(new Vector2(column + 0.5f, _rows - row - 0.5f) / _rows, Vector2.Zero, picture.Size);
        tile.Add<Image>(image => (image.Sprite, image.RaycastTarget) = (picture, false));
        return tile;
    }

    /// <summary>Throws sparks where the tile is now.</summary>
    public void Sparkle(Node tile)
    {
        Sparks.Node.Rect.Position = tile.Rect.Position;
        Sparks.Play();
    }

    /// <summary>The tile has become a part of the picture.</summary>
    public void Land(Node tile, int row, int column)
    {
        Picture.Uncover(row, column);
        tile.Rect.Scale = 1;
        Tween.Alpha(tile.Add<CanvasGroup>(), 0, RimFade).OnComplete(() => tile.Destroy());
    }
}
