/*
 * Turns the command line into a script and a session, plays it and returns the outcome as exit
 * code: 0 for success or help, 1 for a failed script, 2 without arguments.
 */
using Playtest;

const string Usage = """
    Plays a script against the real game, without window, and writes what it shows.

      dotnet run --project tools/Playtest -- FILE [--out DIR]

    FILE has one step a line; "-" reads the standard input; # begins a comment. Pictures and node trees go to DIR
    (./playtest when not given). The game starts with the first step that needs it. Steps that look for something wait
    up to 10 s for it. A failed step ends the script with exit code 1.

    """;

if (args.Length == 0 || args.Contains("--help"))
{
    Console.WriteLine(Usage + Verbs.Help);
    return args.Length == 0 ? 2 : 0;
}

// An --out with nothing after it falls back to "playtest" too.
var folder = Array.IndexOf(args, "--out") is var at and >= 0 && at + 1 < args.Length ? args[at + 1] : "playtest";
var lines = args[0] == "-" ? Console.In.ReadToEnd().Split('\n') : File.ReadAllLines(args[0]);
using var session = new Session(folder);
return Script.Play(lines, session) ? 0 : 1;
