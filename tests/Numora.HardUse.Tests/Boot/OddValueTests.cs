using System.Text.RegularExpressions;
using Engine.Hosting;
using Newtonsoft.Json.Linq;
using Numora.Board;
using Numora.LevelComplete;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Screens;

namespace Numora.Tests.Boot;

/// <summary>
/// Damage, then play: somebody in the middle of everything finds odd values in his save files, a dozen at a time. Whatever the
/// game makes of them, the next level that he solves ends as it should and is on the disk. The short check takes a fixed sample.
/// </summary>
public sealed partial class OddValueTests : IDisposable
{
    private const int AtOnce = 12;
    private const int MostSteps = 60;

    /// <summary>Holds what waits to be sent, which is never the same.</summary>
    private const string Telemetry = "TrackData.txt";

    private static readonly DateTime SomeMinutesLater = new(2026, 3, 5, 12, 10, 0);

    private static readonly string[] MiddleOfEverything =
    [
        "date 2026-03-05 12:00", "levels 55", "wait 2", "tap Start", "wait 2", "tap Play", "wait 1", "films none",
        "pieces 12", "level relax", "solve 2", "place 3", "popup LadderDailyRewardsPopup", "wait 1", "tap Free/Claim", "wait 3",
        "day 4", "place 2", "screen BonusPuzzleGameBoardScreen", "wait 5",
    ];

    private readonly string _before = Directory.CreateTempSubdirectory("numora-before-").FullName;
    private readonly string _after = Directory.CreateTempSubdirectory("numora-after-").FullName;

    public OddValueTests() => Play(_before, session => Array.ForEach(MiddleOfEverything, step => Verbs.Run(step, session)));

    [Fact]
    public void The_next_solved_level_is_kept()
    {
        var values = Directory.GetFiles(Path.Combine(_before, "saves")).Where(file => Path.GetFileName(file) != Telemetry).Order().SelectMany(FindValues).ToArray();
        new Random(Seed: 1).Shuffle(values);
        var faults = string.Join('\n', values.Chunk(AtOnce).Take(LongCheck.Count(sample: 4, whole: values.Length)).SelectMany(FindFaults));
        Assert.True(faults.Length == 0, faults);
    }

    public void Dispose()
    {
        Directory.Delete(_before, recursive: true);
        Directory.Delete(_after, recursive: true);
    }

    /// <summary>Of many alike, the first place has to do.</summary>
    private static IEnumerable<OddValue> FindValues(string file) =>
        from place in JObject.Parse(File.ReadAllText(file)).Descendants().Where(place => place is not JProperty).DistinctBy(place => Number().Replace(place.Path, "0"))
        from value in MakeOdd(place)
        select new OddValue(Path.GetFileName(file), place.Path, value);

    private static JToken[] MakeOdd(JToken place) => place switch
    {
        JArray list => [new JArray(), new JArray(list.Concat(list)), new JObject()],
        JObject => [new JObject(), new JArray()],
        { Type: JTokenType.Integer or JTokenType.Float } => [-1, int.MaxValue, "odd"],
        _ => ["odd"],
    };

    /// <summary>Where some of them do harm, each is tried alone.</summary>
    private IEnumerable<string> FindFaults(OddValue[] values)
    {
        if (FindFault(values) is not { } fault)
            return [];
        var alone = values.Length == 1 ? [] : values.SelectMany(value => FindFaults([value])).ToList();
        return alone.Count > 0 ? alone : [$"{string.Join(", ", values.AsEnumerable())}: {fault}"];
    }

    private string? FindFault(OddValue[] values)
    {
        Directory.Delete(_after, recursive: true);
        Session.Copy(_before, _after);
        foreach (var value in values)
            value.PutInto(Path.Combine(_after, "saves"));
        try
        {
            var solved = 0;
            Play(_after, session => solved = SolveNext(session));
            var kept = (int)JObject.Parse(File.ReadAllText(Path.Combine(_after, "saves", "player_progress.txt")))["rli"]!;
            return kept == solved ? null : $"{solved} levels are solved, and {kept} on the disk";
        }
        catch (Exception exception)
        {
            return exception.Message;
        }
    }

    private static void Play(string folder, Action<Session> play)
    {
        using var session = new Session(folder);
        session.UseSaves(folder);
        session.Resize(118, 256);
        play(session);
        session.Game.Quit();
        session.Game.Errors.ThrowIfAny();
    }

    /// <summary>Answers how many levels lie behind the player then.</summary>
    private static int SolveNext(Session session)
    {
        session.GoTo(SomeMinutesLater);
        // What is damaged comes back from the cloud copy, with another start.
        session.Game.AdvanceUntil(
            () => GameStart.IsOver() && DependencyProvider.TryGetInstance<CloudSaveManager>()?.ShouldSaveToCloud() == true, what: "The start with all files");
        var done = DependencyProvider.Get<PlayerProgressManager>().GetCurrentLevelIndex(LevelMode.Relax);
        Verbs.Run("level relax", session);
        new BoardPlayer(session.Game).Solve();
        for (var steps = 0; ScreenManager.GetTopScreen() is not BaseLevelCompleteScreen; steps++)
        {
            Assert.True(steps < MostSteps, "\"Level complete!\" does not come.");
            WayOn.Wait(session.Game);
            WayOn.TakeStep(session.Game);
        }

        return done + 1;
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    private sealed record OddValue(string File, string Place, JToken Value)
    {
        /// <summary>Unless another odd value has taken its place away.</summary>
        public void PutInto(string folder)
        {
            var path = Path.Combine(folder, File);
            var content = JObject.Parse(System.IO.File.ReadAllText(path));
            content.SelectToken(Place)?.Replace(Value);
            SafeFile.WriteAllText(path, content.ToString());
        }
    }
}
