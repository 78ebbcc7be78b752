/*
 * Reads the source code as plain text and turns it into arrows from the one who uses to the one
 * who is used: between projects, between folders and between sub-folders. The arrows come from
 * using lines, project references and, among sub-folders, bare type names, all found by the
 * expressions at the end. The first test compares ranks; the other two let FindCircle follow the
 * arrows from each starting point. What is wrong is collected as text, so a failed test shows the
 * way that has to be broken up.
 */
using System.Text.RegularExpressions;

namespace Engine.Tests;

/// <summary>Keeps the arrows of the house: Shelf → Numora → Tolvane → Engine, and no circles between the folders of one project.</summary>
public sealed partial class HouseOrderTests
{
    /// <summary>
    /// Lowest first: the place in this list is the rank that Level gives. A project may use those
    /// before it, not those after it.
    /// </summary>
    private static readonly string[] Order = ["Engine", "Tolvane", "Numora", "Shelf"];

    private static readonly string Source = FindSource();

    [Fact]
    public void No_project_knows_the_ones_above_it()
    {
        // The pattern finds project files as well as code. Engine has rank 0 and Tolvane 1, so a
        // using of Tolvane in Engine is wrong, while the other way round is fine.
        var wrong = Directory.EnumerateFiles(Source, "*.cs*", SearchOption.AllDirectories)
            .Where(IsOurs)
            .SelectMany(file => ReferencesOf(file).Where(other => Level(other) > Level(ProjectOf(file))).Select(other => $"{Path.GetRelativePath(Source, file)} -> {other}"));

        Assert.Empty(wrong);
    }

    [Fact]
    public void Folders_of_one_project_form_no_circle()
    {
        var arrows = Directory.EnumerateFiles(Source, "*.cs", SearchOption.AllDirectories)
            .Where(IsOurs)
            .SelectMany(ArrowsOf)
            .Distinct()
            .ToLookup(arrow => arrow.From, arrow => arrow.To);

        // The search starts from each folder that has an arrow, so a circle of three folders is
        // listed three times, once from each.
        Assert.Empty(arrows.Select(from => FindCircle(from.Key, arrows)).OfType<string>());
    }

    /// <summary>What lies in the folder itself ties its sub-folders together, so it has no part in this.</summary>
    [Theory]
    [InlineData("Board")]
    [InlineData("Look")]
    [InlineData("Play")]
    public void Sub_folders_form_no_circle(string folder)
    {
        var files = SubFoldersOf(folder);
        // Leads from a type's name to the sub-folders that declare it. A name that is not in it
        // gives an empty sequence, so words that are no such type do no harm below.
        var shared = files.SelectMany(file => TypesInNamespaceOf(folder, file)).ToLookup(type => type.Name, type => type.SubFolder);
        var arrows = files
            .SelectMany(file => SubFoldersUsed(folder, file.Text).Concat(Names().Matches(file.Text).SelectMany(name => shared[name.Value]))
                .Where(other => other != file.SubFolder)
                .Select(other => (From: file.SubFolder, To: other)))
            .Distinct()
            .ToLookup(arrow => arrow.From, arrow => arrow.To);

        // Without any arrows the next check would pass and prove nothing.
        Assert.NotEmpty(arrows);
        Assert.Empty(arrows.Select(from => FindCircle(from.Key, arrows)).OfType<string>());
    }

    /// <summary>
    /// Comments and strings are cut out first, or a type's name in them would count as a use. Files
    /// deeper down belong to the sub-folder at the top of their path.
    /// </summary>
    private static (string SubFolder, string Text)[] SubFoldersOf(string folder) =>
        [.. Directory.EnumerateDirectories(Path.Combine(Source, "Numora", folder))
            .SelectMany(sub => Directory.EnumerateFiles(sub, "*.cs", SearchOption.AllDirectories)
                .Select(file => (Path.GetFileName(sub), NotCode().Replace(File.ReadAllText(file), ""))))];

    /// <summary>
    /// A using that stops at the folder names no sub-folder; its group is empty and is dropped.
    /// </summary>
    private static IEnumerable<string> SubFoldersUsed(string folder, string text) =>
        Using().Matches(text).Where(match => match.Groups["folder"].Value == folder).Select(match => match.Groups["sub"].Value).Where(sub => sub != "");

    /// <summary>Sub-folders that share the folder's namespace name each other's types without a using.</summary>
    private static IEnumerable<(string Name, string SubFolder)> TypesInNamespaceOf(string folder, (string SubFolder, string Text) file) =>
        file.Text.Contains($"namespace Numora.{folder};", StringComparison.Ordinal)
            ? Declared().Matches(file.Text).Select(match => (match.Groups["name"].Value, file.SubFolder)).Distinct()
            : [];

    /// <summary>
    /// Both expressions have a group called project, so the same step reads either kind of file.
    /// </summary>
    private static IEnumerable<string> ReferencesOf(string file) =>
        (file.EndsWith(".csproj", StringComparison.Ordinal) ? ProjectReference() : Using()).Matches(File.ReadAllText(file))
        .Select(match => match.Groups["project"].Value);

    private static IEnumerable<(string From, string To)> ArrowsOf(string file)
    {
        var parts = Path.GetRelativePath(Source, file).Split(Path.DirectorySeparatorChar);
        // Engine/Input/Tap.cs would have three parts; a file right in its project has two, belongs
        // to no folder and gives no arrows.
        if (parts.Length < 3)
            return [];

        // Only usings of the same project and another folder count. Other projects are the first
        // test's matter.
        return Using().Matches(File.ReadAllText(file))
            .Where(match => match.Groups["project"].Value == parts[0] && match.Groups["folder"].Value is { Length: > 0 } folder && folder != parts[1])
            .Select(match => ($"{parts[0]}.{parts[1]}", $"{parts[0]}.{match.Groups["folder"].Value}"));
    }

    /// <summary>The shortest way from the folder back to itself, or null.</summary>
    private static string? FindCircle(string start, ILookup<string, string> arrows)
    {
        // Shorter ways leave the queue before longer ones, so the first circle found is a shortest
        // one. With arrows from A to B and back, [A] becomes [A, B], and the next step meets the
        // start: A -> B -> A.
        var ways = new Queue<string[]>([[start]]);
        var seen = new HashSet<string>();
        while (ways.TryDequeue(out var way))
            foreach (var next in arrows[way[^1]])
            {
                if (next == start)
                    return string.Join(" -> ", [.. way, start]);
                // Each folder is queued once, so a circle that does not pass through the start
                // cannot keep the search going for ever.
                if (seen.Add(next))
                    ways.Enqueue([.. way, next]);
            }

        return null;
    }

    /// <summary>
    /// A project that is not in Order gets -1 and ranks below all the others, so its references to
    /// listed projects count as wrong.
    /// </summary>
    private static int Level(string project) => Array.IndexOf(Order, project);

    private static string ProjectOf(string file) => Path.GetRelativePath(Source, file).Split(Path.DirectorySeparatorChar)[0];

    /// <summary>
    /// Compares whole parts of the path, so a folder whose name merely contains bin is kept.
    /// </summary>
    private static bool IsOurs(string file) => !Path.GetRelativePath(Source, file).Split(Path.DirectorySeparatorChar).Intersect(["bin", "obj"]).Any();

    private static string FindSource()
    {
        // Climbs from the folder the tests run in to the one with the solution file, so they have
        // to run from somewhere below it.
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder!.FullName, "Numora.slnx")))
            folder = folder.Parent;
        return Path.Combine(folder.FullName, "src");
    }

    /// <summary>
    /// Takes global, static and alias usings too: using static Engine.Motion.Tween; gives Engine,
    /// Motion and Tween. A new project has to be added here as well as to Order.
    /// </summary>
    [GeneratedRegex(@"^\s*(?:global\s+)?using\s+(?:static\s+)?(?:\w+\s*=\s*)?(?<project>Engine|Tolvane|Numora)\b(?:\.(?<folder>\w+))?(?:\.(?<sub>\w+))?", RegexOptions.Multiline)]
    private static partial Regex Using();

    /// <summary>
    /// Whichever begins first is taken, so two slashes within a string go with the string and do
    /// not start a comment.
    /// </summary>
    [GeneratedRegex(@"//.*|""(?:\\.|[^""\\\n])*""")]
    private static partial Regex NotCode();

    /// <summary>
    /// The line must begin without a space, which leaves out indented types nested in others.
    /// </summary>
    [GeneratedRegex(@"^\w[\w ]*\b(?:class|struct|interface|enum|record)\s+(?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex Declared();

    /// <summary>Not members of other things, nor those that are given a value.</summary>
    [GeneratedRegex(@"(?<![.\w])[A-Z]\w*\b(?!\s*=[^=>])")]
    private static partial Regex Names();

    /// <summary>
    /// The name comes from the file at the end of the path: ../Engine/Engine.csproj gives Engine.
    /// </summary>
    [GeneratedRegex("<ProjectReference Include=\"[^\"]*/(?<project>\\w+)\\.csproj\"")]
    private static partial Regex ProjectReference();
}
