using System.IO.Compression;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Timing;
using Newtonsoft.Json.Linq;
using Tolvane.CloudSave;
using Tolvane.Core;
using Tolvane.Data;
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
        device.Run.Pause();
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
            Directory.CreateDirectory(SaveRun.PathOf("prefs2.txt"));
        if (failure == "blocked")
            AddEntry("prefs2.txt");
        var copy = File.ReadAllBytes(CopyFile);

        using (failure == "unreadable" ? new FileStream(CopyFile, FileMode.Open, FileAccess.Read, FileShare.None) : null)
            second.Start();
        second.Run.Pause();
        second.Prefs.VibrationEnabled = false;
        second.Run.Pause();

        Assert.Null(second.RestartSource);
        Assert.False(second.Cloud.ShouldSaveToCloud());
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));
        Assert.Equal("""{"sfx":true,"mus":true,"vib":false,"nps":0,"lf":false,"np":1}""", File.ReadAllText(SaveRun.PathOf("prefs.txt")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_damaged_copy_is_put_aside_and_saving_goes_on(bool isCut)
    {
        PlayOnFirstDevice();
        AddEntry("digit.txt", "1", CompressionLevel.NoCompression);
        var damaged = File.ReadAllBytes(CopyFile);
        if (isCut)
            damaged = damaged[..^40];
        else
            damaged[damaged.AsSpan().IndexOf("digit.txt1"u8) + "digit.txt".Length]++;
        File.WriteAllBytes(CopyFile, damaged);
        using var second = new Device(_cloud);
        second.Start();
        Assert.True(second.Cloud.ShouldSaveToCloud());
        Assert.Contains(Directory.GetFiles(Path.GetDirectoryName(CopyFile)!), file => file != CopyFile && File.ReadAllBytes(file).AsSpan().SequenceEqual(damaged));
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
        device.Run.Pause();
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
    [InlineData(500, false)]
    [InlineData(700, true)]
    public void Without_a_stamp_the_game_that_was_played_longer_stays(int secondsInCopy, bool isCopyTaken)
    {
        PlayOnFirstDevice();
        AddEntry("time.txt", $$"""{"tsig":{{secondsInCopy}}}""");
        using var second = new Device(_cloud) { SecondsPlayed = 600 };
        SafeFile.WriteAllText(SaveRun.PathOf("SavedGameData.txt"), """{"hpsd":true}""");
        second.Start();

        Assert.Equal(isCopyTaken, second.RestartSource != null);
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
    public void An_archive_cannot_write_outside_the_save_folder()
    {
        PlayOnFirstDevice();
        AddEntry("../escape.txt");
        AddEntry("kept/inner.txt");

        using var second = new Device(_cloud);
        second.Start();

        Assert.Equal("boot_start", second.RestartSource);
        Assert.False(File.Exists(Path.Combine(second.Run.Game.Folder, "escape.txt")));
        Assert.False(File.Exists(SaveRun.PathOf("kept/inner.txt")));
    }

    /// <summary>An upload may still be under way.</summary>
    public void Dispose()
    {
        SpinWait.SpinUntil(() => !Workers.AreBusy, TimeSpan.FromSeconds(10));
        Directory.Delete(_cloud, recursive: true);
    }

    private static long StampAfterSaving(Device device)
    {
        device.Run.Pause();
        return (long)JObject.Parse(File.ReadAllText(SaveRun.PathOf("SavedGameData.txt")))["lpt"]!;
    }

    private void PlayOnFirstDevice()
    {
        using var first = new Device(_cloud);
        first.Start();
        first.Prefs.MusicEnabled = false;
        first.Run.Pause();
        first.Run.Game.Wait(() => File.Exists(CopyFile));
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

        public long SecondsPlayed { get; init; }

        public string? RestartSource { get; private set; }

        public void Start()
        {
            RestartSource = null;
            var failures = Run.Game.Reports.Exceptions().Length;
            BootDependencyEvents.OnRestartGame = source => RestartSource = source;
            Cloud = new PlatformGamesManager(new FolderSavedGames(_cloud)).With(new Ticking { SecondsPlayed = SecondsPlayed });
            DependencyProvider.BindInstance<CloudSaveManager>(Cloud);
            Run.Game.Wait(Cloud.Initialize());
            Run.Game.Wait(() => Cloud.ShouldSaveToCloud() || RestartSource != null || Run.Game.Reports.Exceptions().Length > failures);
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
            Prefs = DependencyProvider.BindInstance(new CommonPrefsManager());
            Run.Game.Wait(Prefs.Initialize());
        }
    }
}
