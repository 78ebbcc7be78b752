using Engine.Timing;
using Newtonsoft.Json;
using SkiaSharp;

namespace Tolvane.Common;

/// <summary>The library's toolbox: every "now", waits, platform questions, texts, types by name. Main thread only.</summary>
public static partial class CommonUtil
{
    /// <summary>Module names that begin with one of these hold no types of the program.</summary>
    private static readonly string[] SkippedModules =
    [
        "System", "Microsoft", "File", "Apple", "Google", "<", "_", "mscorlib", "netstandard", "Engine", "Newtonsoft",
        "SkiaSharp", "HarfBuzzSharp", "Svg", "ShimSkiaSharp", "ExCSS", "SDL", "ppy", "NVorbis", "Tmds", "xunit",
    ];

    private static readonly Dictionary<string, Type> TypesCache = [];

    public static SKColor White => SKColors.White;

    /// <summary>White that cannot be seen, so that a fade keeps its colour.</summary>
    public static SKColor Transparent => SKColors.White.WithAlpha(0);

    public static JsonSerializerSettings NullIgnoreJsonSerializerSettings { get; } =
        new() { NullValueHandling = NullValueHandling.Ignore };

    /// <summary>
    /// Asks until the condition holds, after 2, 4, 8 ... milliseconds of game time. Answers false once the next wait
    /// would be longer than the limit.
    /// </summary>
    public static async Task<bool> AwaitableWaitForCompletion(Func<bool> condition, int maxRetryDurationInMs)
    {
        for (var delay = 2L; !condition(); delay *= 2)
        {
            if (delay > maxRetryDurationInMs)
                return false;
            await Delay.Seconds(delay / 1000f);
        }

        return true;
    }

    /// <summary>The program's own type of that simple name; where several bear it, the first one found.</summary>
    public static Type? FindType(string typeName)
    {
        if (TypesCache.Count == 0)
            FillTypesCache();
        return TypesCache.GetValueOrDefault(typeName);
    }

    private static void FillTypesCache()
    {
        var own = AppDomain.CurrentDomain.GetAssemblies()
            .Where(module => !SkippedModules.Any(prefix => module.FullName!.StartsWith(prefix, StringComparison.Ordinal)));
        foreach (var type in own.SelectMany(module => module.GetTypes()))
            TypesCache.TryAdd(type.Name, type);
    }
}
