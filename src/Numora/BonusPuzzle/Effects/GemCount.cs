namespace Numora.BonusPuzzle.Effects;

/// <summary>How the score grows while gems arrive: evenly, and exactly to the total with the last one.</summary>
internal readonly record struct GemCount(int From, int To, int Gems)
{
    public int After(int arrived) => arrived >= Gems ? To : From + arrived * PerGem;

    private int PerGem => Math.Max(1, (int)Math.Round((double)(To - From) / Gems, MidpointRounding.ToEven));
}
