namespace Numora.Rewards.Levels;

/// <summary>Each equation rings one step higher than the one before; the last one always comes home.</summary>
internal static class SolvedScale
{
    private const int Notes = 11;

    public static string NoteOf(int equation, int equations)
    {
        var step = equations <= Notes
            ? Notes - equations + equation
            : equation * (Notes - 1) / (equations - 1);
        return $"equation_{step + 1}";
    }
}
