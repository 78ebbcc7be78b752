/*
 * Runs QuorrelLevelGenerator with fixed seeds and checks the level it returns, the messages it
 * logs and the files it writes. xUnit makes a new instance for each test, so each works in a fresh
 * temporary folder, which Dispose deletes.
 */
using LevelWorkshop.Prototype;

namespace Numora.Tests.Board;

public sealed class QuorrelLevelGeneratorTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("numora-").FullName;

    /// <summary>The second column meets an "=" where its first number should be.</summary>
    [Fact]
    public void What_does_not_fit_is_reported_and_left_out()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var log = new List<string>();
            var level = new QuorrelLevelGenerator(_folder, log.Add, new Random(seed)) { blankProbability = 0 }.GenerateLevel();

            Assert.Contains("Could not generate valid vertical equation at column 3", log);
            // A piece at x 3, y 1 would be left over from the column given up and fail here.
            Assert.All(level.pieces, piece => Assert.True(piece.yPos is 0 or 3 || piece.xPos == 0));
            Assert.All(new[] { 0, 3 }, row => Assert.True(Holds(level, row)));
        }
    }

    [Fact]
    public void A_batch_writes_a_file_a_level()
    {
        new QuorrelLevelGenerator(_folder, _ => { }, new Random(1)).GenerateLevelBatch(7);

        // Order sorts as text, which matches the numbers only up to 9: file 10 would come before
        // file 2.
        Assert.Equal(
            Enumerable.Range(1, 7).Select(i => $"GridBoardData_{i}.json"),
            Directory.GetFiles(_folder).Select(Path.GetFileName).Order());
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static bool Holds(MathLevel level, int row)
    {
        // Numbers stand at x 0, 2 and 4 and the sign at x 1, as in 7 - 2 = 5.
        var texts = Enumerable.Range(0, 5).Select(x => level.Find(x, row, MathPiece.GridCell)!.number).ToArray();
        var (a, b, result) = (int.Parse(texts[0]), int.Parse(texts[2]), int.Parse(texts[4]));
        return result == (texts[1] == "+" ? a + b : a - b);
    }
}
