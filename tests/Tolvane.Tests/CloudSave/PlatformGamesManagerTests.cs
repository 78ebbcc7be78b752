using System.IO.Compression;
using System.Numerics;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Timing;
using Newtonsoft.Json.Linq;
using Tolvane.CloudSave;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Preferences;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.CloudSave;

public sealed class PlatformGamesManagerTests : IDisposable
{
    private readonly string _cloud = Directory.CreateTempSubdirectory("numora-cloud-").FullName;

    private string CopyFile => Path.Combine(_cloud, "SavedGameData.zip");

    [Fact]
    public void A_new_device_restarts_with_the_progress_of_the_other()
    {
        PlayOnFirstDevice();

        using var second = new Device(_cloud);
        Directory.Delete(DataFolders.Saves);
        second.Prefs.MusicEnabled = true;
        second.Start();

        Assert.Equal("boot_start", second.RestartSource);
        second.Run.Pause();
        DependencyProvider.TryGetInstance<CommonDataHandler>()!.SaveAllFileData();
        second.Restart();
        Assert.False(second.Prefs.MusicEnabled);
        second.Start();
        Assert.Null(second.RestartSource);
        Assert.True(second.Cloud.ShouldSaveToCloud());
    }

    [Fact]
    public void The_first_device_goes_on_with_its_own_files()
    {
        using var device = new Device(_cloud);
        device.Start();
        device.Prefs.MusicEnabled = false;
        device.ActAndPause();
        device.Run.Game.Wait(() => File.Exists(CopyFile));
        device.Restart();
        device.Start();

        Assert.Null(device.RestartSource);
        Assert.False(device.Prefs.MusicEnabled);
    }

    [Theory]
    [InlineData("unreadable")]
    [InlineData("blocked")]
    public void A_failure_leaves_both_copies_as_they_are(string failure)
    {
        PlayOnFirstDevice();
        using var second = new Device(_cloud);
        second.Prefs.VibrationEnabled = false;
        second.Run.Pause();
        if (failure == "blocked")
            SafeFile.WriteAllText(SaveRun.PathOf("replaced"), "");
        var copy = File.ReadAllBytes(CopyFile);

        using (failure == "unreadable" ? new FileStream(CopyFile, FileMode.Open, FileAccess.Read, FileShare.None) : null)
            second.Start();
        second.ActAndPause();

        Assert.Null(second.RestartSource);
        Assert.False(second.Cloud.ShouldSaveToCloud());
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));
        Assert.Equal("""{"sfx":true,"mus":true,"vib":false,"nps":0,"lf":false,"np":1}""", File.ReadAllText(SaveRun.PathOf("prefs.txt")));
    }

    [Fact]
    public void A_game_that_only_stands_open_tells_nothing_and_replaces_no_copy_of_another_computer()
    {
        using var device = new Device(_cloud);
        device.Start();
        var stamp = StampAfterSaving(device);
        var copy = File.ReadAllBytes(CopyFile);
        device.Run.Game.Time.Advance(600);
        device.Run.Game.Headless.Feed.PointerMoved(0, Vector2.One, isMouse: true);
        device.Run.Game.Headless.Press(Key.F4, KeyModifiers.Alt);
        device.Prefs.MusicEnabled = false;
        device.Run.Pause();
        HeadlessGame.AwaitWorkers();
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));

        AddEntry("played.txt", "{}");
        copy = File.ReadAllBytes(CopyFile);
        Assert.True(StampAfterSaving(device) >= stamp + 600);
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));
    }

    [Fact]
    public void A_missing_folder_is_not_made_and_what_it_holds_later_wins_over_a_game_that_never_saw_it()
    {
        PlayOnFirstDevice();
        var copy = File.ReadAllBytes(CopyFile);
        var away = _cloud + "-away";
        Directory.Move(_cloud, away);
        using var second = new Device(_cloud);
        second.Start();
        second.SecondsPlayed = 100_000;
        second.ActAndPause();
        Assert.False(Directory.Exists(_cloud));

        Directory.Move(away, _cloud);
        second.ActAndPause();
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));
        second.Restart();
        second.Start();
        Assert.Equal("boot_start", second.RestartSource);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_drive_that_answers_late_is_followed_from_then_on(bool hasCopy)
    {
        if (hasCopy)
            PlayOnFirstDevice();
        using var device = new Device(_cloud) { SecondsUntilSignIn = 10 };
        device.Start();
        Assert.Equal(hasCopy, device.RestartSource != null);
        Assert.Equal(!hasCopy, device.Cloud.ShouldSaveToCloud());
    }

    /// <param name="begun">The other game, in seconds after this one was begun. This one was played last after 100.</param>
    /// <param name="played">The other one, last.</param>
    [Theory]
    [InlineData(-300, -200, true)]
    [InlineData(200, 300, false)]
    [InlineData(-300, 50, false)]
    [InlineData(50, 300, true)]
    public void A_game_that_was_begun_while_the_copy_was_still_on_its_way_gives_way(int begun, int played, bool isCopyTaken)
    {
        using var device = new Device(_cloud);
        var start = device.Run.Game.Time.Now.ToUnixTimeSeconds();
        device.Start();
        device.Run.Game.Time.Advance(100);
        device.ActAndPause();
        AddEntry("userData.txt", $$"""{"ui":"another","ct":{{start + begun}}}""");
        AddEntry("SavedGameData.txt", $$"""{"hpsd":true,"lpt":{{start + played}}}""");

        device.Restart();
        device.Start();
        Assert.Equal(isCopyTaken, device.RestartSource != null);
        device.Restart();
        device.Start();
        Assert.Null(device.RestartSource);
    }

    [Fact]
    public void A_file_that_is_spoilt_while_the_game_runs_does_not_reach_the_copy()
    {
        using var device = new Device(_cloud);
        device.Start();
        device.Prefs.MusicEnabled = false;
        device.Run.Pause();
        File.WriteAllBytes(SaveRun.PathOf("prefs.txt"), new byte[60]);
        device.ActAndPause();

        device.Restart();
        device.Start();
        device.Restart();
        Assert.False(device.Prefs.MusicEnabled);
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("changed")]
    [InlineData("many files")]
    [InlineData("large")]
    [InlineData("no save file")]
    public void A_copy_that_cannot_be_used_is_put_aside_and_saving_goes_on(string fault)
    {
        PlayOnFirstDevice();
        Spoil(fault);
        var length = new FileInfo(CopyFile).Length;

        using var second = new Device(_cloud);
        second.Start();
        second.ActAndPause();

        Assert.Null(second.RestartSource);
        Assert.Equal(length, new FileInfo(Path.Combine(_cloud, "SavedGameData-damaged.zip")).Length);
        Assert.NotEqual(length, new FileInfo(CopyFile).Length);
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"mus":fal""")]
    [InlineData("""{"mus":[]}""")]
    public void A_damaged_file_is_taken_from_the_copy_by_the_first_start_that_can_read_it(string damage)
    {
        using var device = new Device(_cloud);
        device.Start();
        device.Prefs.MusicEnabled = false;
        device.ActAndPause();
        device.Run.Game.Wait(() => File.Exists(CopyFile));
        HeadlessGame.AwaitWorkers();
        var copy = File.ReadAllBytes(CopyFile);

        SafeFile.WriteAllText(SaveRun.PathOf("prefs.txt"), damage);
        device.Restart();
        using (new FileStream(CopyFile, FileMode.Open, FileAccess.Read, FileShare.None))
            device.Start();
        device.Prefs.VibrationEnabled = false;
        device.Run.Pause();
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));

        device.Restart();
        device.Start();
        Assert.Equal("boot_start", device.RestartSource);
        device.Restart();
        Assert.False(device.Prefs.MusicEnabled);
        device.Start();
        Assert.True(device.Cloud.ShouldSaveToCloud());
    }

    [Theory]
    [InlineData(null, 600, false)]
    [InlineData("", 600, false)]
    [InlineData("""{"hpsd":true,"lpt":-5}""", 600, false)]
    [InlineData("""{"hpsd":true,"lpt":9223372036854775807}""", 600, false)]
    [InlineData("""{"hpsd":true,"lpt":"soon"}""", 600, false)]
    [InlineData(null, 0, true)]
    public void A_lost_stamp_lets_the_copy_win_only_where_nobody_has_played(string? stamp, long secondsPlayed, bool isCopyTaken)
    {
        PlayOnFirstDevice();
        using var second = new Device(_cloud) { SecondsPlayed = secondsPlayed };
        second.Run.Pause();
        if (stamp != null)
            SafeFile.WriteAllText(SaveRun.PathOf("SavedGameData.txt"), stamp);

        using (new FileStream(CopyFile, FileMode.Open, FileAccess.Read, FileShare.None))
            second.Start();
        second.Run.Pause();
        second.Restart();
        second.Start();

        Assert.Equal(isCopyTaken, second.RestartSource != null);
        Assert.Equal(isCopyTaken, !second.Cloud.ShouldSaveToCloud());
    }

    [Theory]
    [InlineData("""{"hpsd":true,"lpt":-5}""")]
    [InlineData("{")]
    public void A_new_device_also_takes_a_copy_that_tells_no_time(string stamp)
    {
        PlayOnFirstDevice();
        AddEntry("SavedGameData.txt", stamp);

        using var second = new Device(_cloud);
        second.Start();
        Assert.Equal("boot_start", second.RestartSource);
        second.Restart();
        Assert.False(second.Prefs.MusicEnabled);
        second.Start();
        Assert.Null(second.RestartSource);
    }

    [Fact]
    public void Progress_counts_as_newer_after_a_day_on_which_the_clock_was_years_ahead()
    {
        using var device = new Device(_cloud);
        device.Run.Game.Time.Now = device.Run.Game.Time.Now.AddYears(5);
        device.Start();
        var ahead = StampAfterSaving(device);
        device.Run.Game.Time.Now = device.Run.Game.Time.Now.AddYears(-5);

        Assert.True(StampAfterSaving(device) > ahead);
    }

    [Fact]
    public void Only_what_can_be_a_sound_save_file_comes_out_of_a_copy()
    {
        PlayOnFirstDevice();
        foreach (var name in (string[])["../escape.txt", "kept/inner.txt", "incoming", "folder.txt", new string('a', 300)])
            AddEntry(name, "{}");
        AddEntry("spoilt.txt", "\0\0");

        using var second = new Device(_cloud);
        Directory.CreateDirectory(SaveRun.PathOf("folder.txt"));
        SafeFile.WriteAllText(SaveRun.PathOf("spoilt.txt"), "{}");
        second.Start();

        Assert.Equal("boot_start", second.RestartSource);
        Assert.False(File.Exists(Path.Combine(second.Run.Game.Folder, "escape.txt")));
        Assert.False(File.Exists(SaveRun.PathOf("kept/inner.txt")));
        Assert.Equal("{}", File.ReadAllText(SaveRun.PathOf("spoilt.txt")));
    }

    /// <summary>An upload may still be under way.</summary>
    public void Dispose()
    {
        SpinWait.SpinUntil(() => !Workers.AreBusy, TimeSpan.FromSeconds(10));
        Directory.Delete(_cloud, recursive: true);
    }

    private static long StampAfterSaving(Device device)
    {
        device.ActAndPause();
        return (long)JObject.Parse(File.ReadAllText(SaveRun.PathOf("SavedGameData.txt")))["lpt"]!;
    }

    private void PlayOnFirstDevice()
    {
        using var first = new Device(_cloud);
        first.Start();
        first.Prefs.MusicEnabled = false;
        first.ActAndPause();
        first.Run.Game.Wait(() => File.Exists(CopyFile));
    }

    private void Spoil(string fault)
    {
        switch (fault)
        {
            case "cut":
                File.WriteAllBytes(CopyFile, File.ReadAllBytes(CopyFile)[..^40]);
                break;
            case "changed":
                AddEntry("digit.txt", "1", CompressionLevel.NoCompression);
                var copy = File.ReadAllBytes(CopyFile);
                copy[copy.AsSpan().IndexOf("digit.txt1"u8) + "digit.txt".Length]++;
                File.WriteAllBytes(CopyFile, copy);
                break;
            case "many files":
                using (var archive = ZipFile.Open(CopyFile, ZipArchiveMode.Update))
                    for (var count = 0; count < 200; count++)
                        archive.CreateEntry($"{count}.txt");
                break;
            case "large":
                using (var file = File.OpenWrite(CopyFile))
                    file.SetLength(3L << 30);
                break;
            case "no save file":
                File.Delete(CopyFile);
                AddEntry("readme.txt", "Hello");
                break;
        }
    }

    private void AddEntry(string name, string text = "1", CompressionLevel level = CompressionLevel.Optimal)
    {
        using var archive = ZipFile.Open(CopyFile, ZipArchiveMode.Update);
        archive.GetEntry(name)?.Delete();
        using var entry = new StreamWriter(archive.CreateEntry(name, level).Open());
        entry.Write(text);
    }

    /// <summary>A machine with its own save folder.</summary>
    private sealed class Device : IDisposable
    {
        private readonly string _cloud;

        public Device(string cloud)
        {
            _cloud = cloud;
            Run = new SaveRun();
            Open();
        }

        public SaveRun Run { get; private set; }

        public CommonPrefsManager Prefs { get; private set; } = null!;

        public PlatformGamesManager Cloud { get; private set; } = null!;

        public long SecondsPlayed { get; set; }

        public float SecondsUntilSignIn { get; init; }

        public string? RestartSource { get; private set; }

        public void Start()
        {
            RestartSource = null;
            var failures = Run.Game.Reports.Exceptions().Length;
            BootDependencyEvents.OnRestartGame = source => RestartSource = source;
            Cloud = new PlatformGamesManager(new LateSavedGames(new FolderSavedGames(_cloud), SecondsUntilSignIn)).With(new Ticking { SecondsPlayed = SecondsPlayed });
            DependencyProvider.BindInstance<CloudSaveManager>(Cloud);
            var start = Cloud.Initialize();
            Run.Game.Advance(SecondsUntilSignIn, frame: 1);
            Run.Game.Wait(start);
            Run.Game.Wait(() => Cloud.ShouldSaveToCloud() || RestartSource != null || Run.Game.Reports.Exceptions().Length > failures);
        }

        /// <summary>The upload is over, too, when the call returns.</summary>
        public void ActAndPause()
        {
            Run.Game.Headless.Press(Key.A);
            Run.Pause();
            HeadlessGame.AwaitWorkers();
        }

        /// <summary>As the boot does: the old run ends, a new one reads what lies there.</summary>
        public void Restart()
        {
            Run.Files.DisableFileHandlerForGameRestart();
            DependencyProvider.UnBindAllInstances();
            Run = new SaveRun(Run.Game);
            Open();
        }

        public void Dispose() => Run.Dispose();

        private void Open()
        {
            Run.Game.Wait(DependencyProvider.BindInstance(new UserDataHandler().With()).Initialize());
            Prefs = DependencyProvider.BindInstance(new CommonPrefsManager());
            Run.Game.Wait(Prefs.Initialize());
        }
    }

    private sealed class LateSavedGames(ISavedGames games, float seconds) : ISavedGames
    {
        public async Task<bool> SignInAsync()
        {
            await Delay.Real(seconds);
            return await games.SignInAsync();
        }

        public Task<byte[]> ReadAsync(string name) => games.ReadAsync(name);

        public Task WriteAsync(string name, byte[] bytes) => games.WriteAsync(name, bytes);

        public Task PutAsideAsync(string name) => games.PutAsideAsync(name);

        public Task DeleteAsync(string name) => games.DeleteAsync(name);
    }
}
