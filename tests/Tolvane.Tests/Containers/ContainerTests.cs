/*
 * Checks four containers: a weighted loot table, list helpers for shuffling and medians, a list of
 * bits that goes through JSON, and a pool of components. Each test builds its own container and
 * shares no state with the others. Random sources get fixed seeds, so a run can be repeated
 * exactly. The pool test also needs a running game, because its parent node lives in a scene and a
 * wrong return shows up in the game's reports.
 */
using Engine.Scene;
using Newtonsoft.Json;
using Tolvane.Containers;

namespace Tolvane.Tests.Containers;

public sealed class ContainerTests
{
    [Fact]
    public void Loot_comes_as_often_as_its_weight_says()
    {
        var table = new GenericLootTable<string>(new Random(1));
        table.AddEntry("often", 3);
        table.AddEntry("never", 0);
        table.AddEntry("seldom", 1);
        var picks = Enumerable.Range(0, 4000).Select(_ => table.ChooseWeightedRandomItem()).CountBy(pick => pick).ToDictionary();
        // Weights 3, 0 and 1 give "often" three quarters of 4000 picks, so 3000 are expected, with
        // 150 allowed either way.
        Assert.InRange(picks["often"], 2850, 3150);
        Assert.False(picks.ContainsKey("never"));

        // With every weight at zero the choice still yields an item, here the one added last, and
        // removing it leaves two of three.
        table.ResetAllWeightsTo(0);
        Assert.Equal("seldom", table.ChooseWeightedRandomItemAndRemove());
        Assert.Equal(2, table.Count);
    }

    [Fact]
    public void A_shuffle_is_fixed_by_its_seed_and_keeps_every_item()
    {
        var (first, second) = (Enumerable.Range(0, 20).ToList(), Enumerable.Range(0, 20).ToList());
        first.Shuffle(new Random(5));
        second.Shuffle(new Random(5));
        Assert.Equal(first, second);
        // Guards against a shuffle that leaves the list as it was, which the equality above would
        // let through.
        Assert.NotEqual(first, first.Order());
        Assert.Equal(Enumerable.Range(0, 20), first.Order());
    }

    /// <summary>
    /// Of an even count the middle two are averaged and halves go up, also below zero: 1 and 2 give
    /// 1.5 and so 2, -3 and -2 give -2.5 and so -2.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3, 1, 2 }, 2)]
    [InlineData(new[] { 1, 2 }, 2)]
    [InlineData(new[] { -3, -2 }, -2)]
    [InlineData(new[] { 4, 1, 3, 2 }, 3)]
    public void A_median_between_two_rounds_up(int[] values, int median) => Assert.Equal(median, values.GetMedian());

    [Fact]
    public void Bits_survive_their_file()
    {
        var bits = new BoolByteList(9) { [0] = true, [8] = true };
        var read = JsonConvert.DeserializeObject<BoolByteList>(JsonConvert.SerializeObject(bits))!;
        Assert.Equal("100000001", string.Concat(Enumerable.Range(0, read.Count).Select(i => read[i] ? 1 : 0)));
        Assert.Throws<ArgumentOutOfRangeException>(() => read[9]);
        Assert.Throws<JsonSerializationException>(() => JsonConvert.DeserializeObject<BoolByteList>("{\"c\":3}"));
    }

    [Fact]
    public void A_pool_hands_out_what_came_back_last()
    {
        using var game = new GameRun();
        using var pool = new ComponentObjectPool<Particle>(new Template<Particle>(() => new Node("Particle").Add<Particle>()));
        var parent = new Node("Parent", game.Host.Stage.AddScene("Test").Node);
        var (first, second) = (pool.Get(parent), pool.Get(parent));
        pool.Return(second);
        pool.Return(first);
        // A second return of the same object is reported, not thrown. As first came back after
        // second, it is the next one handed out.
        pool.Return(first);

        Assert.False(first.Node.ActiveInHierarchy);
        Assert.Same(first, pool.Get(parent));
        Assert.True(first.Node.ActiveInHierarchy);
        Assert.Equal(["Object being returned to this pool, was not borrowed from this pool!"], game.Reports.Exceptions());
    }

    private sealed class Particle : Component, IDisposable
    {
        public void Dispose()
        {
        }
    }
}
