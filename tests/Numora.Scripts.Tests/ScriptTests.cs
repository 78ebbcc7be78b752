/*
 * Finds the text files in the scripts folder beside the test binaries and plays each as a test
 * case of its own, in a session with its own folder.
 */
using Playtest;

namespace Numora.Tests;

/// <summary>Plays the scripts of the playtest against the whole game.</summary>
public sealed class ScriptTests
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "scripts");

    public static TheoryData<string> Names => [.. Directory.EnumerateFiles(Folder, "*.txt").Select(Path.GetFileNameWithoutExtension).OfType<string>()];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_script_plays_to_its_end(string name)
    {
        using var session = new Session(Path.Combine(Folder, "played", name));
        var output = Console.Out;
        using var log = new StringWriter();
        // The console belongs to the whole process, so the finally block must put the former
        // writer back even when a script fails.
        Console.SetOut(log);
        try
        {
            // Arguments are evaluated from left to right, so the log is read after the script has
            // played.
            Assert.True(Script.Play(File.ReadAllLines(Path.Combine(Folder, name + ".txt")), session), log.ToString());
        }
        finally
        {
            Console.SetOut(output);
        }
    }
}
