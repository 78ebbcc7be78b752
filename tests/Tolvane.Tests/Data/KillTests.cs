/*
 * Tests that saves survive a kill by running this same test program as a victim in a process of
 * its own. KillOne starts Save_until_killed there, waits for its first finished save, lets it run
 * a little longer and kills it. StartAgain then opens the folder it left and compares the files
 * with the progress number. The two processes share only the folder, whose path travels in an
 * environment variable. The victim writes the number after each save, so it can lag behind the
 * files by one day but not run ahead.
 */
using System.Diagnostics;
using Tests.Shared;
using Tolvane.Data;

namespace Tolvane.Tests.Data;

/// <summary>
/// Ends a process that does nothing but save and replace its save files, at random moments. A sample runs each time.
/// </summary>
public sealed class KillTests
{
    private const string FolderVariable = "NUMORA_KILL_FOLDER";
    private const string ProgressFile = "progress";
    private const int Files = 8;
    private const int AtOnce = 10;

    private static readonly string? VictimFolder = Environment.GetEnvironmentVariable(FolderVariable);

    [Fact]
    public async Task A_killed_game_loses_at_most_one_save_and_its_files_are_of_one_moment()
    {
        // Victims run ten at a time, so a count of 20 makes two rounds; their folders are then
        // checked one after another.
        var kills = LongCheck.Count(sample: 20, whole: 200);
        var random = new Random(Seed: 1);
        for (var done = 0; done < kills; done += AtOnce)
            foreach (var folder in await Task.WhenAll(Enumerable.Range(0, AtOnce).Select(_ => KillOne(random.Next(300)))))
                StartAgain(folder);
    }

    /// <summary>The victim: runs in a process of its own until it is killed.</summary>
    [Fact(Explicit = true)]
    public void Save_until_killed()
    {
        // Without the variable there is no folder and nobody to end the endless loop below.
        Assert.SkipWhen(VictimFolder == null, "Only the test above starts it");
        using var run = new SaveRun(new GameRun(folder: VictimFolder));
        var handlers = Open(run);
        using var progress = File.OpenHandle(Path.Combine(VictimFolder!, ProgressFile), FileMode.OpenOrCreate, FileAccess.Write);
        for (long day = 1; ; day++)
        {
            // All diaries get the same day before any is saved, which lets a mixture of two saves
            // be recognised later.
            foreach (var handler in handlers)
                handler.DataModifier.Write(day);
            // The three ways to save take turns: day 1 replaces the files, day 2 awaits a normal
            // save, day 3 pauses.
            if (day % 3 == 0)
                run.Pause();
            else if (day % 3 == 1)
                SaveFolder.Current.Replace(handlers.ToDictionary(handler => handler.FileName, handler => handler.DataModifier.ToBytes("")), isWhole: false);
            else
                run.Game.Wait(run.Files.SaveAllFileData());
            RandomAccess.Write(progress, BitConverter.GetBytes(day), 0);
        }
    }

    private static async Task<string> KillOne(int afterMilliseconds)
    {
        var folder = Directory.CreateTempSubdirectory("numora-kill-").FullName;
        var start = new ProcessStartInfo(
            Environment.ProcessPath!, ["-method", $"{typeof(KillTests).FullName}.{nameof(Save_until_killed)}", "-explicit", "only"])
        {
            RedirectStandardOutput = true,
        };
        start.Environment[FolderVariable] = folder;
        using var victim = Process.Start(start)!;
        var progress = Path.Combine(folder, ProgressFile);
        // Eight bytes mean that day 1 is saved and noted, so StartAgain has a number to read.
        while (!File.Exists(progress) || new FileInfo(progress).Length < sizeof(long))
            await Task.Delay(10);
        await Task.Delay(afterMilliseconds);
        // A victim that ended by itself has crashed or never ran the loop, and would prove
        // nothing.
        Assert.False(victim.HasExited);
        victim.Kill();
        await victim.WaitForExitAsync();
        return folder;
    }

    private static void StartAgain(string folder)
    {
        var lastDay = BitConverter.ToInt64(File.ReadAllBytes(Path.Combine(folder, ProgressFile)));
        using (var run = new SaveRun(new GameRun(folder: folder)))
        {
            var diaries = Open(run).Select(handler => handler.DataModifier).ToList();
            // Killed after saving day 7 but before noting it, the victim leaves a 6 here and
            // diaries of day 7.
            Assert.InRange(diaries[0].Day, lastDay, lastDay + 1);
            Assert.All(diaries, diary => Assert.Equal((diaries[0].Day, Diary.TextOf(diary.Day)), (diary.Day, diary.Text)));
        }

        Directory.Delete(folder, recursive: true);
    }

    private static List<DiaryHandler> Open(SaveRun run)
    {
        var handlers = Enumerable.Range(0, Files).Select(i => new DiaryHandler($"diary{i}.txt")).ToList();
        handlers.ForEach(handler => run.Game.Wait(handler.AsyncLoadDataAndRegisterHandler()));
        return handlers;
    }

    private sealed class Diary : DataObject
    {
        public long Day { get; set; }

        public string Text { get; set; } = "";

        /// <summary>
        /// Day 12 gives "12 " 5000 times, 15000 characters, so a file cut short or mixed from two
        /// days does not match.
        /// </summary>
        public static string TextOf(long day) => string.Concat(Enumerable.Repeat($"{day} ", 5000));

        public void Write(long day)
        {
            (Day, Text, DirtyBit) = (day, TextOf(day), true);
        }
    }

    private sealed class DiaryHandler(string name) : FileHandler<Diary>(name);
}
