namespace Tests.Shared;

/// <summary>Checks that take minutes when they are done whole run on a fixed sample by default.</summary>
internal static class LongCheck
{
    /// <summary>Set by <c>.ci/run --all</c>.</summary>
    private const string Variable = "NUMORA_ALL_CHECKS";

    public static bool IsWhole => Environment.GetEnvironmentVariable(Variable) == "1";

    /// <summary>How many cases to take of a check.</summary>
    public static int Count(int sample, int whole) => IsWhole ? whole : sample;
}
