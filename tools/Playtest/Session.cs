using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora;
using Tolvane.Common;

namespace Playtest;

/// <summary>The game that a script plays, through all its starts.</summary>
internal sealed class Session(string folder) : IDisposable
{
    /// <summary>Seconds of the game that a step waits for what it looks for.</summary>
    private const double Patience = 10;
    private const double StartPatience = 30;
    private const double CarrySeconds = 0.3;

    private readonly string _ownSaves = Directory.CreateTempSubdirectory("numora-playtest-").FullName;
    private readonly GameLog _log = GameLog.Listen();
    private readonly SlowFrames _frames = new();
    private HeadlessOptions _options = new();
    private HeadlessGame? _game;
    private string? _saves;
    private int _errors;
    private Vector2 _hand;
    private Recording? _recording;

    /// <summary>Starts with the first step that asks for it.</summary>
    public HeadlessGame Game => _game ?? Start();

    public string Clock => _game == null ? "[not started]" : $"[{_game.Time.Now:yyyy-MM-dd HH:mm:ss}]";

    public void Dispose()
    {
        _recording?.Dispose();
        _game?.Dispose();
        Dudodu.CrashReporter = null;
        Directory.Delete(_ownSaves, recursive: true);
    }

    public void UseSaves(string path)
    {
        RequireNotStarted("save-dir");
        _saves = Path.GetFullPath(path);
    }

    /// <param name="levels">Relax levels that lie behind the player as well.</param>
    /// <param name="knowsFeatures">False lets every feature be explained when it opens.</param>
    public void SkipTutorial(int levels = 0, bool knowsFeatures = true)
    {
        RequireNotStarted("skip-tutorial");
        KnownPlayer.SkipFirstSteps(_saves ?? _ownSaves, levels, knowsFeatures);
    }

    public void MoveTo(string country)
    {
        RequireNotStarted("country");
        _options = _options with { Country = country };
    }

    public void BecomeSuperUser()
    {
        RequireNotStarted("super-user");
        KnownPlayer.MakeSuperUser(_saves ?? _ownSaves);
    }

    /// <summary>The splash has made way for the game.</summary>
    public void AwaitStart() => Game.AdvanceUntil(GameStart.IsOver, StartPatience, "The start");

    public void GoTo(DateTime date)
    {
        var moment = new DateTimeOffset(date, _options.Zone.GetUtcOffset(date));
        if (_game == null)
            _options = _options with { Start = moment };
        else
            _game.SkipTo(moment);
    }

    public void Resize(float width, float height)
    {
        _options = _options with { Size = new Vector2(width, height) };
        _game?.Resize(width, height);
    }

    /// <summary>Frames for the time; workers keep up with them.</summary>
    public void Wait(double seconds)
    {
        var end = Game.Time.Realtime + seconds - HeadlessGame.FrameSeconds / 2;
        Game.AdvanceUntil(() => Game.Time.Realtime >= end, seconds + 1);
    }

    /// <summary>The one thing that shows the text or has the name, as soon as nothing lies over it.</summary>
    public Node Await(string textOrPath) =>
        WaitFor(() => Game.FindAll(textOrPath).Exists(Game.IsReachable))
            ? Game.Find(textOrPath)
            : throw new InvalidOperationException($"{Game.Find(textOrPath)} cannot be reached: something lies over it");

    public void Expect(string text, bool isThere)
    {
        if (!WaitFor(() => Game.Shows(text) == isThere))
            throw new InvalidOperationException(isThere ? $"\"{text}\" does not show. Visible: {Game.VisibleTexts}" : $"\"{text}\" still shows");
    }

    public void Hold(string what)
    {
        _hand = HeadlessGame.Centre(Await(what));
        Game.Press(_hand);
    }

    public void Carry(string what)
    {
        var goal = HeadlessGame.Centre(Game.Find(what));
        Game.MoveTo(_hand, goal, CarrySeconds);
        _hand = goal;
    }

    public void LetGo() => Game.Release(_hand);

    public void Solve(int levels)
    {
        var player = new BoardPlayer(Game);
        if (!WaitFor(() => player.SeesOpenBoard))
            throw new InvalidOperationException("there is no board to solve");

        for (var level = 0; level < levels; level++)
        {
            player.Solve();
            WayOn.Follow(Game, player);
        }
    }

    /// <summary>From wherever a solved board has led.</summary>
    public void GoOn() => WayOn.Follow(Game, new BoardPlayer(Game));

    /// <summary>Opens something within a frame, as a player's tap does: the frame's length tells what it costs.</summary>
    public void Open(Func<Task> open)
    {
        Task? opening = null;
        Game.Host.MainThread.Post(_ => opening = open(), null);
        Game.Step();
        Game.Finish(opening!);
    }

    public void Place(int tiles)
    {
        var player = new BoardPlayer(Game);
        WaitFor(() => player.SeesOpenBoard);
        player.Solve(tiles);
    }

    public void TellSlowFrames(int count) => _frames.Tell(count);

    public void Capture(string name)
    {
        Game.Step();
        Game.Capture(Path.Combine(folder, name + ".png"));
    }

    public void Record(string name)
    {
        _recording?.Dispose();
        _recording = new Recording(Path.Combine(folder, name + ".wav"));
        Game.Host.Audio.Listener = _recording.Add;
    }

    public void WriteTree(string name)
    {
        if (name.Length == 0)
        {
            Console.WriteLine(Game.Tree());
            return;
        }

        WriteText(name + ".txt", Game.Tree());
    }

    public void Restart()
    {
        Game.Quit();
        StartAnew(() => { });
    }

    /// <summary>The next start finds the files as they are at this moment.</summary>
    public void Kill()
    {
        // A file that is being replaced cannot be copied.
        HeadlessGame.AwaitWorkers();
        var (folder, kept) = (Game.DataFolder, Directory.CreateTempSubdirectory("numora-killed-").FullName);
        Copy(folder, kept);
        // Otherwise its workers would still write while the next start reads.
        Game.Quit();
        StartAnew(() =>
        {
            Directory.Delete(folder, recursive: true);
            Copy(kept, folder);
            Directory.Delete(kept, recursive: true);
        });
    }

    /// <summary>What a person wants to see after a failure.</summary>
    public void LeaveTraces()
    {
        if (_game == null)
            return;

        Capture("failed");
        WriteTree("failed");
        WriteText("failed.log", _log.Text);
        ReportErrors();
    }

    /// <summary>False when the game reported failures that no step noticed.</summary>
    public bool EndsWell() => _errors + (_game == null ? 0 : ReportErrors()) == 0;

    private HeadlessGame Start()
    {
        ForgetFormerFailures();
        _game = new HeadlessGame(_options with { DataFolder = _saves ?? _ownSaves });
        _game.FrameDone = length => _frames.Add(Clock, length);
        if (_recording != null)
            _game.Host.Audio.Listener = _recording.Add;
        NumoraGame.Start(_game.Host);
        _game.Step();
        return _game;
    }

    /// <summary>The logger keeps what it could tell nobody, for instance in the tests before this script.</summary>
    private void ForgetFormerFailures()
    {
        Dudodu.CrashReporter = _log;
        Dudodu.ProcessQueue();
        Dudodu.WhenDelivered().GetAwaiter().GetResult();
        _log.TakeFailures();
    }

    private void WriteText(string name, string text)
    {
        Directory.CreateDirectory(folder);
        using var file = File.CreateText(Path.Combine(folder, name));
        file.Write(text);
    }

    private void StartAnew(Action between)
    {
        _errors += ReportErrors();
        _options = _options with { Start = Game.Time.Now };
        Game.Dispose();
        between();
        Start();
    }

    public static void Copy(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
    }

    private bool WaitFor(Func<bool> condition)
    {
        var end = Game.Time.Realtime + Patience;
        Game.AdvanceUntil(() => condition() || Game.Time.Realtime > end, Patience + 1);
        return condition();
    }

    /// <summary>Prints what failed in the game without a step noticing it.</summary>
    private int ReportErrors()
    {
        Game.Finish(Dudodu.WhenDelivered());
        var failures = Game.Errors.Reports.Select(report => $"{report.Exception.GetType().Name}: {report.Exception.Message}")
            .Union(_log.TakeFailures()).ToList();
        Game.Errors.Clear();
        failures.ForEach(failure => Console.WriteLine($"the game reported: {failure}"));
        return failures.Count;
    }

    private void RequireNotStarted(string verb)
    {
        if (_game != null)
            throw new InvalidOperationException($"'{verb}' belongs before the first step that needs the game");
    }
}
