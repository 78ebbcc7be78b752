/*
 * Checks how PlatformGamesManager keeps a game's save files and a zip copy in a shared cloud
 * folder in step. Most tests let one Computer write a copy, change the copy or the local files,
 * and start a game again. RestartSource then tells whether the game took the copy and asked for a
 * restart, and ShouldSaveToCloud whether it may write one itself. Files that were taken are read
 * only after Restart, so checks of the preferences follow that call.
 */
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
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the copy of another.
    /// </summary>
    private readonly string _cloud = Directory.CreateTempSubdirectory("numora-cloud-").FullName;

    private string CopyFile => Path.Combine(_cloud, "SavedGameData.zip");

    [Fact]
    public void A_new_device_restarts_with_the_progress_of_the_other()
    {
        PlayOnFirstDevice();

        using var second = new Computer(_cloud);
        // Not recursive, so this throws unless the folder is empty: nothing may have been saved
        // yet. The game then starts without a save folder.
        Directory.Delete(DataFolders.Saves);
        // The opposite of what the first device saved, so the value read at the end tells whose
        // file won.
        second.Prefs.MusicEnabled = true;
        second.Start();

        Assert.Equal("boot_start", second.RestartSource);
        second.Run.Pause();
        // The old run still holds its own values in memory. Neither the pause nor this save may
        // write them over the files just taken, or music would be on again after Restart.
        DependencyProvider.TryGetInstance<CommonDataHandler>()!.SaveAllFileData();
        second.Restart();
        Assert.False(second.Prefs.MusicEnabled);
        second.Start();
        // The files now agree with the copy, so the game must not ask for a restart once more.
        Assert.Null(second.RestartSource);
        Assert.True(second.Cloud.ShouldSaveToCloud());
    }

    [Fact]
    public void The_first_device_goes_on_with_its_own_files()
    {
        using var device = new Computer(_cloud);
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
        using var second = new Computer(_cloud);
        second.Prefs.VibrationEnabled = false;
        second.Run.Pause();
        // A file in the place of "replaced" keeps a folder of that name from being made, so the
        // taking of the copy fails half-way.
        if (failure == "blocked")
            SafeFile.WriteAllText(SaveRun.PathOf("replaced"), "");
        var copy = File.ReadAllBytes(CopyFile);

        // Holds the copy open with no sharing during the start. In the other case the resource is
        // null, which a using statement accepts.
        using (failure == "unreadable" ? new FileStream(CopyFile, FileMode.Open, FileAccess.Read, FileShare.None) : null)
            second.Start();
        // Real play and a pause would normally bring an upload; after a failed start it must not
        // overwrite a copy that was never taken in.
        second.ActAndPause();

        Assert.Null(second.RestartSource);
        Assert.False(second.Cloud.ShouldSaveToCloud());
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));
        // vib is this device's own change, and mus is still true, so nothing of the copy has
        // slipped in.
        Assert.Equal("""{"sfx":true,"mus":true,"vib":false,"nps":0,"lf":false,"np":1}""", File.ReadAllText(SaveRun.PathOf("prefs.txt")));
    }

    [Fact]
    public void A_game_that_only_stands_open_tells_nothing()
    {
        using var device = new Computer(_cloud);
        device.Start();
        var stamp = StampAfterSaving(device);
        var copy = File.ReadAllBytes(CopyFile);
        // Time, a mouse movement, Alt+F4 and a changed preference do not count as play, so the
        // pause that follows must leave the copy as it was.
        device.Run.Game.Time.Advance(600);
        device.Run.Game.Headless.Feed.PointerMoved(0, Vector2.One, isMouse: true);
        device.Run.Game.Headless.Press(Key.F4, KeyModifiers.Alt);
        device.Prefs.MusicEnabled = false;
        device.Run.Pause();
        HeadlessGame.AwaitWorkers();
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));
        // The counter-check: a pressed key does renew the copy, and its stamp is at least the 600
        // seconds further on.
        Assert.True(StampAfterSaving(device) >= stamp + 600);
        Assert.NotEqual(copy, File.ReadAllBytes(CopyFile));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_missing_folder_is_not_made_and_followed_once_it_is_there(bool hasCopy)
    {
        if (hasCopy)
            PlayOnFirstDevice();
        var away = _cloud + "-away";
        // Takes a copy that may be inside along, so the game finds no folder at all.
        Directory.Move(_cloud, away);
        using var device = new Computer(_cloud);
        device.Start();
        Assert.False(device.Cloud.ShouldSaveToCloud());
        Assert.False(Directory.Exists(_cloud));

        Directory.Move(away, _cloud);
        device.StandOpen(2);
        // Two seconds after the folder is back, the game either takes the copy it finds or, with
        // none there, begins to save.
        Assert.Equal(hasCopy, device.RestartSource != null);
        Assert.Equal(!hasCopy, device.Cloud.ShouldSaveToCloud());
    }

    /// <param name="seconds">Played in the other game; in this one a second.</param>
    /// <param name="saved">The other one, in seconds after this one was.</param>
    [Theory]
    [InlineData(2, -300, true)]
    [InlineData(0, 300, false)]
    [InlineData(1, 300, true)]
    [InlineData(1, -300, false)]
    public void More_play_wins_and_between_alike_ones_the_later_save(int seconds, int saved, bool isCopyTaken)
    {
        using var device = new Computer(_cloud);
        device.Start();
        device.ActAndPause();
        device.Run.Game.Time.Advance(100);
        // Counts from this device's own save, which lies 100 seconds back. If that was at 900, it
        // is now 1000, and a saved of -300 gives the copy the stamp 600. With 2 seconds played
        // against 1 such a copy still wins; with 1 against 1 it loses.
        WriteCopy(seconds, device.Run.Game.Time.Now.ToUnixTimeSeconds() - 100 + saved);

        device.Restart();
        device.Start();
        Assert.Equal(isCopyTaken, device.RestartSource != null);
        device.Restart();
        device.Start();
        // Whichever side won, the next start must find both settled and not restart again.
        Assert.Null(device.RestartSource);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_copy_of_another_computer_is_taken_once_that_one_rests(bool isPlayedMeanwhile)
    {
        using var device = new Computer(_cloud);
        device.Start();
        device.ActAndPause();
        for (var minute = 1; minute <= 4; minute++)
        {
            Assert.Null(device.RestartSource);
            // New copies come at the start of the first three minutes, each with more play than
            // the last and far more than this device has.
            if (minute <= 3)
                WriteCopy(1000 + minute, saved: 0);
            // The copy written last is still left alone a minute later and has to be taken within
            // the next one. A key pressed here in between must not hold that up.
            device.StandOpen(seconds: 30);
            if (isPlayedMeanwhile)
                device.Run.Game.Headless.Press(Key.A);
            device.StandOpen(seconds: 30);
        }

        Assert.NotNull(device.RestartSource);
    }

    [Fact]
    public void A_file_that_is_spoilt_while_the_game_runs_does_not_reach_the_copy()
    {
        using var device = new Computer(_cloud);
        device.Start();
        device.Prefs.MusicEnabled = false;
        device.Run.Pause();
        // Spoils the file on disk after the changed preference was saved, and before the play that
        // brings an upload.
        File.WriteAllBytes(SaveRun.PathOf("prefs.txt"), new byte[60]);
        device.ActAndPause();

        device.Restart();
        device.Start();
        // The start before may have put a file in place; only this restart reads it.
        device.Restart();
        Assert.False(device.Prefs.MusicEnabled);
    }

    [Fact]
    public void A_copy_that_another_program_held_at_the_start_is_followed_once_it_is_free()
    {
        PlayOnFirstDevice();
        using var second = new Computer(_cloud);
        // The copy is released right after the start, which had to go on without it. Within three
        // minutes of standing open the game has to look again.
        using (new FileStream(CopyFile, FileMode.Open, FileAccess.Read, FileShare.None))
            second.Start();
        Assert.Null(second.RestartSource);
        for (var minute = 0; minute < 3; minute++)
            second.StandOpen(60);
        Assert.NotNull(second.RestartSource);
    }

    [Fact]
    public void A_copy_of_which_only_half_is_there_is_waited_for()
    {
        PlayOnFirstDevice();
        var copy = File.ReadAllBytes(CopyFile);
        // A zip has its directory at the end, so the first half cannot be opened as an archive.
        File.WriteAllBytes(CopyFile, copy[..(copy.Length / 2)]);
        using var second = new Computer(_cloud);
        // The whole file arrives after the first look and before the game gives up waiting.
        second.Start(meanwhile: () => File.WriteAllBytes(CopyFile, copy));
        Assert.NotNull(second.RestartSource);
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
        // The length identifies the spoilt file: it has to turn up under the other name, and a new
        // copy has to lie in its old place.
        var length = new FileInfo(CopyFile).Length;

        using var second = new Computer(_cloud);
        second.Start();
        second.ActAndPause();

        Assert.Null(second.RestartSource);
        Assert.Equal(length, new FileInfo(Path.Combine(_cloud, "SavedGameData-damaged.zip")).Length);
        Assert.NotEqual(length, new FileInfo(CopyFile).Length);
    }

    /// <summary>
    /// Empty, cut off, of a wrong type, without content, and with fields that belong elsewhere:
    /// each counts as damage.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"mus":fal""")]
    [InlineData("""{"mus":[]}""")]
    [InlineData("{}")]
    [InlineData("""{"tsig":90,"ss":1}""")]
    public void A_damaged_file_is_taken_from_the_copy_by_the_first_start_that_can_read_it(string damage)
    {
        using var device = new Computer(_cloud);
        device.Start();
        device.Prefs.MusicEnabled = false;
        device.ActAndPause();
        device.Run.Game.Wait(() => File.Exists(CopyFile));
        HeadlessGame.AwaitWorkers();
        var copy = File.ReadAllBytes(CopyFile);

        SafeFile.WriteAllText(SaveRun.PathOf("prefs.txt"), damage);
        device.Restart();
        // This start sees the damage but cannot read the copy. The change and the pause after it
        // must not upload the damaged state, since the copy holds the only good file.
        using (new FileStream(CopyFile, FileMode.Open, FileAccess.Read, FileShare.None))
            device.Start();
        device.Prefs.VibrationEnabled = false;
        device.Run.Pause();
        Assert.Equal(copy, File.ReadAllBytes(CopyFile));

        device.Restart();
        device.Start();
        // Both sides come from the same device with the same play, so it is the damage alone that
        // makes the game take the copy.
        Assert.Equal("boot_start", device.RestartSource);
        device.Restart();
        Assert.False(device.Prefs.MusicEnabled);
        device.Start();
        Assert.True(device.Cloud.ShouldSaveToCloud());
    }

    [Fact]
    public void A_copy_with_the_same_damage_does_not_have_the_game_start_again_and_again()
    {
        const string Damage = """{"mus":[]}""";
        using var device = new Computer(_cloud);
        device.Start();
        device.ActAndPause();
        // With the same damage on both sides, taking the copy would mend nothing, and each start
        // would ask for the next.
        AddEntry("prefs.txt", Damage);
        SafeFile.WriteAllText(SaveRun.PathOf("prefs.txt"), Damage);

        device.Restart();
        device.Prefs.VibrationEnabled = false;
        device.Start();
        Assert.Null(device.RestartSource);
    }

    /// <summary>
    /// The stamp is missing, empty, negative, the largest long or not a number. With 600 seconds
    /// played the local game stays in each of these cases; only with 0 seconds does it give way.
    /// </summary>
    [Theory]
    [InlineData(null, 600, false)]
    [InlineData("", 600, false)]
    [InlineData("""{"hpsd":true,"lpt":-5}""", 600, false)]
    [InlineData("""{"hpsd":true,"lpt":9223372036854775807}""", 600, false)]
    [InlineData("""{"hpsd":true,"lpt":"soon"}""", 600, false)]
    [InlineData(null, 0, true)]
    public void A_game_that_has_lost_its_count_gives_way_only_where_nobody_has_played(string? stamp, long secondsPlayed, bool isCopyTaken)
    {
        PlayOnFirstDevice();
        using var second = new Computer(_cloud);
        second.Time.SecondsPlayed = secondsPlayed;
        // Writes the time played to disk before the stamp is replaced.
        second.Run.Pause();
        if (stamp != null)
            SafeFile.WriteAllText(SaveRun.PathOf("SavedGameData.txt"), stamp);

        // The first start cannot see the copy, so the decision falls at the second, after another
        // pause has saved.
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
    public void A_copy_that_does_not_tell_how_much_it_was_played_counts_by_the_time_spent_in_it(string stamp)
    {
        PlayOnFirstDevice();
        AddEntry("SavedGameData.txt", stamp);
        // With no usable stamp, the 30 seconds in time.txt have to speak for the copy, against a
        // new device without play.
        AddEntry("time.txt", """{"tsig":30}""");

        using var second = new Computer(_cloud);
        second.Start();
        Assert.Equal("boot_start", second.RestartSource);
        second.Restart();
        Assert.False(second.Prefs.MusicEnabled);
        second.Start();
        Assert.Null(second.RestartSource);
    }

    [Fact]
    public void Only_what_can_be_an_intact_save_file_comes_out_of_a_copy()
    {
        PlayOnFirstDevice();
        // Names that lead out of the save folder or into a subfolder, one that is a folder here,
        // and one too long for common file systems. Such entries must not keep the rest of the
        // copy from being taken.
        foreach (var name in (string[])["../escape.txt", "kept/inner.txt", "incoming", "folder.txt", new string('a', 300)])
            AddEntry(name, """{"a":1}""");
        AddEntry("spoilt.txt", "\0\0");
        AddEntry("emptied.txt", "{}");

        using var second = new Computer(_cloud);
        Directory.CreateDirectory(SaveRun.PathOf("folder.txt"));
        // Intact local files, which must outlast the worthless entries of the same name.
        foreach (var name in (string[])["spoilt.txt", "emptied.txt"])
            SafeFile.WriteAllText(SaveRun.PathOf(name), """{"a":1}""");
        second.Start();

        Assert.Equal("boot_start", second.RestartSource);
        Assert.False(File.Exists(Path.Combine(second.Run.Game.Folder, "escape.txt")));
        Assert.False(File.Exists(SaveRun.PathOf("kept/inner.txt")));
        Assert.Equal("""{"a":1}{"a":1}""", File.ReadAllText(SaveRun.PathOf("spoilt.txt")) + File.ReadAllText(SaveRun.PathOf("emptied.txt")));
    }

    /// <summary>An upload may still be under way.</summary>
    public void Dispose()
    {
        // Deleting the folder while an upload still writes into it could fail; the wait ends after
        // ten seconds at the latest.
        SpinWait.SpinUntil(() => !Workers.AreBusy, TimeSpan.FromSeconds(10));
        Directory.Delete(_cloud, recursive: true);
    }

    private static long StampAfterSaving(Computer device)
    {
        device.ActAndPause();
        return (long)JObject.Parse(File.ReadAllText(SaveRun.PathOf("SavedGameData.txt")))["lpt"]!;
    }

    /// <summary>Another computer has saved.</summary>
    private void WriteCopy(int seconds, long saved) => AddEntry("SavedGameData.txt", $$"""{"hpsd":true,"lpt":{{saved}},"scp":{{seconds}}}""");

    private void PlayOnFirstDevice()
    {
        // The using ends this computer before the caller makes its own, as both work with the same
        // static DataFolders.Saves.
        using var first = new Computer(_cloud);
        first.Start();
        // Differs from the default, so other tests know the first device's files by it.
        first.Prefs.MusicEnabled = false;
        first.ActAndPause();
        first.Run.Game.Wait(() => File.Exists(CopyFile));
    }

    private void Spoil(string fault)
    {
        switch (fault)
        {
            case "cut":
                // A zip ends with a record of at least 22 bytes that leads to its directory.
                // Without the last 40 bytes it cannot be opened.
                File.WriteAllBytes(CopyFile, File.ReadAllBytes(CopyFile)[..^40]);
                break;
            case "changed":
                AddEntry("digit.txt", "1", CompressionLevel.NoCompression);
                var copy = File.ReadAllBytes(CopyFile);
                // Stored without compression, the content follows its name directly, so
                // "digit.txt1" finds it. The digit 1 becomes 2 while the checksum stays, so the
                // archive opens and only reading the entry shows the fault.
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
                // Update mode makes a new archive if there is none, so this one holds nothing but
                // the readme.
                AddEntry("readme.txt", "Hello");
                break;
        }
    }

    private void AddEntry(string name, string text = "1", CompressionLevel level = CompressionLevel.Optimal)
    {
        using var archive = ZipFile.Open(CopyFile, ZipArchiveMode.Update);
        // A zip may hold several entries of one name, so the old one has to go first.
        archive.GetEntry(name)?.Delete();
        // Declared after the archive and so closed before it; the archive writes its changes when
        // it is disposed.
        using var entry = new StreamWriter(archive.CreateEntry(name, level).Open());
        entry.Write(text);
    }
}
