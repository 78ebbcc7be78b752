using System.Numerics;
using Engine.Drawing.Particles;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.BonusPuzzle.Blocks;
using SkiaSharp;

namespace Numora.BonusPuzzle.Effects;

/// <summary>The window's edges light up while answers in a row are right, the more the longer that lasts.</summary>
internal sealed class BonusPuzzleParticleAnimationHandler : Component
{
    private const float FadeSeconds = 0.35f;
    private const int SideBudget = 75;
    private const int SideBudgetStep = 25;
    private const int LevelBudget = 15;
    private const int LevelBudgetStep = 5;
    private const float Rate = 9.72f;
    private const float RateStep = 3.645f;
    private const float SideRate = 2.5f;
    private const float LevelRate = 0.5f;

    private static readonly StreakLight[] Lights =
    [
        new(2, new SKColor(0xFF, 0xEA, 0x00), 180),
        new(5, new SKColor(0xFF, 0xB7, 0x00), 220),
        new(8, new SKColor(0xFF, 0x88, 0x00), 260),
    ];

    public required EdgeLight Light { get; init; }

    /// <summary>Along the left and the right edge.</summary>
    public required IReadOnlyList<ParticleEmitter> Sides { get; init; }

    /// <summary>Along the upper and the lower edge.</summary>
    public required IReadOnlyList<ParticleEmitter> Levels { get; init; }

    /// <summary>Bursts over the blocks of the equation.</summary>
    public required Template<BonusPuzzleParticleEffect> Burst { get; init; }

    /// <summary>Above everything on the board: so the board below stays one picture while small things fly.</summary>
    public required Node BurstParent { get; init; }

    /// <param name="consecutiveCorrect">Right answers in a row.</param>
    public void UpdateStreakVisuals(int consecutiveCorrect)
    {
        var index = Math.Max(0, Array.FindLastIndex(Lights, light => consecutiveCorrect >= light.From));
        var now = Lights[index];
        (Light.Colour, Light.Depth) = (now.Colour.WithAlpha(Light.Colour.Alpha), now.Depth);
        Tween.Alpha(Light, 1, FadeSeconds);
        var rate = Rate + index * RateStep;
        PlaceOnEdges();
        foreach (var emitter in Sides)
            Emit(emitter, now.Colour, SideBudget + index * SideBudgetStep, new ValueRange(0.8f * rate * SideRate, 1.2f * rate * SideRate));
        foreach (var emitter in Levels)
            Emit(emitter, now.Colour, LevelBudget + index * LevelBudgetStep, rate * LevelRate);
    }

    /// <summary>What is in the air flies on.</summary>
    public void StopParticles()
    {
        Tween.Alpha(Light, 0, FadeSeconds);
        foreach (var emitter in Sides.Concat(Levels))
            emitter.Stop();
    }

    public void OnCorrectAnswer(IEnumerable<EquationBlock> blocks)
    {
        foreach (var block in blocks)
            SpawnParticleEffect(block.Node.Rect.WorldCentre);
    }

    /// <summary>For the present size of the window. In a very wide one the edges lie beyond the canvas.</summary>
    public void PlaceOnEdges()
    {
        var depth = Light.Depth;
        var (room, beyond) = (BurstParent.Rect.Size, GameHost.Require().Stage.Sides);
        var (width, height) = (room.X + 2 * beyond, room.Y);
        for (var side = 0; side < 2; side++)
        {
            var sign = 2 * side - 1;
            (Sides[side].ShapePosition, Sides[side].ShapeSize) = (new(sign * (width - depth) / 2, 0), new(depth, height));
            (Levels[side].ShapePosition, Levels[side].ShapeSize) = (new(0, sign * (height - depth) / 2), new(width, depth));
        }
    }

    private static void Emit(ParticleEmitter emitter, SKColor colour, int most, ValueRange rate)
    {
        (emitter.Colours, emitter.MostParticles, emitter.Rate) = ([colour, colour, SKColors.White], most, rate);
        if (!emitter.IsEmitting)
            emitter.Play();
    }

    private void SpawnParticleEffect(Vector3 place)
    {
        var burst = Burst.Create(BurstParent);
        burst.Node.Rect.Position = place;
        burst.Play();
    }

    /// <param name="From">Right answers in a row.</param>
    /// <param name="Colour">Of the light.</param>
    /// <param name="Depth">How far it reaches.</param>
    private sealed record StreakLight(int From, SKColor Colour, float Depth);
}
