/*
 * Keeps docs/architecture.md in step with the code: the names in backticks after "Still off:" must
 * be those of the classes that implement IFeatureToCome in the two assemblies.
 */
using System.Text.RegularExpressions;
using Tolvane.Core;

namespace Numora.Tests.Boot;

public sealed partial class FeaturesToComeTests
{
    [Fact]
    public void The_map_names_every_manager_that_is_still_off()
    {
        var map = File.ReadAllText(Path.Combine(FindRoot(), "docs", "architecture.md"));
        // The pattern runs to the end of the document, so any single word in backticks further
        // down is taken for a manager too.
        var listed = Names().Matches(StillOff().Match(map).Value).Select(name => name.Groups[1].Value);
        var marked = new[] { typeof(IFeatureToCome).Assembly, typeof(NumoraGame).Assembly }
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(IFeatureToCome)))
            .Select(type => type.Name);
        // Both sides are sorted, so the order in the document is free, but a name listed twice
        // fails.
        Assert.Equal(marked.Order(StringComparer.Ordinal), listed.Order(StringComparer.Ordinal));
    }

    private static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        // Climbs from the folder of the test binaries, which must lie somewhere below the solution
        // file.
        while (!File.Exists(Path.Combine(folder, "Numora.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }

    [GeneratedRegex("Still off:.*", RegexOptions.Singleline)]
    private static partial Regex StillOff();

    [GeneratedRegex("`(\\w+)`")]
    private static partial Regex Names();
}
