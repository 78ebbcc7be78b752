/*
 * Follows save files from disk to record and back, through damage, blocked files, restarts, quits
 * and whole replacements. Most tests open a Purse through a PurseHandler, change it with Spend,
 * make SaveRun save or pause, and then read the disk directly with Stored. A new Purse has 5
 * coins, so 4 means that one change was kept and 5 that it was lost. Later tests prepare the
 * folders "incoming", "replaced" and "kept" by hand, as a game that was interrupted would leave
 * them.
 */
using Engine.Hosting;
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Tests.Data;

public sealed class SaveFileTests : IDisposable
{
    private readonly SaveRun _run = new();
    private readonly List<PurseHandler> _open = [];

    /// <summary>
    /// Unknown members alone are no damage: beside all three known ones, four strangers pass. With
    /// only coins known, two strangers are reported, yet the 7 is used. An empty text counts as a
    /// file without content, not as a broken one. A null name leaves "new" in place.
    /// </summary>
    [Theory]
    [InlineData("""{"coins":7,"tools":["saw"],"name":null,"unknown":1}""", 7, "saw", false)]
    [InlineData("""{"coins":7,"tools":["saw"],"name":null,"of":1,"a":1,"newer":1,"version":1}""", 7, "saw", false)]
    [InlineData("", 5, "hint,pick", false)]
    [InlineData("[]", 5, "hint,pick", true)]
    [InlineData("{}", 5, "hint,pick", true)]
    [InlineData("""{"coins":7,"level":3,"stars":2}""", 7, "hint,pick", true)]
    [InlineData("""{"coins":7,"to""", 5, "hint,pick", true)]
    [InlineData("\0\0\0\0", 5, "hint,pick", true)]
    [InlineData("""{"coins":7,"tools":3}""", 7, "hint,pick", true)]
    public void What_a_file_does_not_tell_stays_as_constructed(string text, int coins, string tools, bool isDamaged)
    {
        File.WriteAllBytes(SaveRun.PathOf("purse.txt"), System.Text.Encoding.UTF8.GetBytes(text));
        var purse = Open("purse.txt");

        Assert.Equal((coins, tools, "new"), (purse.Coins, string.Join(',', purse.Tools), purse.Name));
        Assert.Equal(isDamaged, _run.Game.Reports.Exceptions().Length == 1);

        // The change makes the pause write the file, and the damaged text must by then lie in
        // "kept", unaltered. A sound file leaves no copy there.
        Spend(purse);
        _run.Pause();
        var kept = Path.Combine(DataFolders.Saves, "kept");
        Assert.Equal(isDamaged ? [text] : [], Directory.Exists(kept) ? Directory.GetFiles(kept).Select(File.ReadAllText) : []);
    }

    [Fact]
    public void A_first_write_that_was_cut_short_after_its_content_is_found_again()
    {
        // The content is complete under the temporary name and only the renaming is missing, so
        // loading has to take it and give it its proper name.
        File.WriteAllBytes(SaveRun.PathOf("purse.txt.temp"), """{"coins":9}"""u8);

        Assert.Equal(9, Open("purse.txt").Coins);
        Assert.True(File.Exists(SaveRun.PathOf("purse.txt")));
    }

    [Fact]
    public void The_newest_change_wins_when_the_game_closes_during_a_save()
    {
        var purse = Open("purse.txt");
        for (var i = 0; i < 50; i++)
        {
            // The first save is not awaited and may still be writing when the second change is
            // paused. Its older content must not land last. Each round takes two coins, so the
            // first ends at 3.
            Spend(purse);
            _run.Files.SaveAllFileData();
            Spend(purse);
            _run.Pause();

            Assert.Equal(purse.Coins, Stored("purse.txt").Coins);
        }
    }

    [Fact]
    public void A_change_made_while_the_game_quits_is_kept()
    {
        var purse = Open("purse.txt");
        // Delegates run in the order they were joined, so this change comes before the handlers
        // that were registered already. The pause below has nothing to save yet.
        _run.Life.OnApplicationQuit = (() => Spend(purse)) + _run.Life.OnApplicationQuit;

        _run.Pause();
        _run.Life.DoOnApplicationQuit();

        Assert.Equal(4, Stored("purse.txt").Coins);
    }

    [Fact]
    public void A_file_that_cannot_be_written_stops_no_other_and_is_tried_again()
    {
        var blocked = Open("blocked.txt");
        var good = Open("good.txt");
        // A folder under the file's name makes writing it fail until the folder is deleted.
        Directory.CreateDirectory(SaveRun.PathOf("blocked.txt"));
        Spend(blocked);
        Spend(good);

        _run.Pause();
        // The dirty bit that stays set is what makes the later save try this file again.
        Assert.Equal((true, false), (blocked.DirtyBit, good.DirtyBit));
        Assert.Equal(4, Stored("good.txt").Coins);

        Directory.Delete(SaveRun.PathOf("blocked.txt"));
        _run.Files.SaveAllFileData();
        _run.Game.Wait(() => File.Exists(SaveRun.PathOf("blocked.txt")));
        Assert.Equal(4, Stored("blocked.txt").Coins);
    }

    [Fact]
    public void Files_that_another_program_holds_are_awaited_and_one_that_it_keeps_is_put_aside()
    {
        string[] names = ["purse.txt", "chest.txt"];
        foreach (var name in names)
            File.WriteAllBytes(SaveRun.PathOf(name), """{"coins":900}"""u8);
        var (purse, chest) = (new PurseHandler(names[0]), new PurseHandler(names[1]));
        // Finished tasks serve as first values, because both variables must outlive the block that
        // holds the file.
        var (reading, looking) = (Task.CompletedTask, Task.FromResult<List<string>>([]));
        using (Hold(names[0]))
        {
            (reading, looking) = (purse.AsyncLoadDataAndRegisterHandler(), _run.Files.FindDamaged());
            // While the file is held, neither the load nor the search for damage may end with a
            // guess.
            _run.Game.Advance(2);
            Assert.False(reading.IsCompleted || looking.IsCompleted);
        }

        _run.Game.Finish(reading);
        Assert.Equal(900, purse.DataModifier.Coins);
        Assert.Empty(_run.Game.Headless.Finish(looking));

        using (Hold(names[1]))
        {
            reading = chest.AsyncLoadDataAndRegisterHandler();
            // This time the file is held for so long that the load gives up and ends with the
            // constructed 5 coins. Spend makes that 4, and the unread text with 900 must move to
            // "kept" before the new file takes its place.
            _run.Game.Advance(6.5);
            Assert.True(reading.IsCompleted);
        }

        Spend(chest.DataModifier);
        _run.Pause();
        Assert.Equal(4, Stored(names[1]).Coins);
        Assert.Equal("""{"coins":900}""", File.ReadAllText(Directory.GetFiles(Path.Combine(DataFolders.Saves, "kept")).Single()));
    }

    [Fact]
    public void A_record_whose_load_has_failed_never_takes_the_place_of_its_file()
    {
        File.WriteAllBytes(SaveRun.PathOf("purse.txt"), """{"coins":9"""u8);
        var handler = new StrictHandler();
        // StrictHandler passes the error on to its caller, where PurseHandler goes on with a fresh
        // record after a similarly broken text.
        Assert.ThrowsAny<JsonException>(() => _run.Game.Wait(handler.AsyncLoadDataAndRegisterHandler()));

        // Setting the bit by force gives both kinds of save a reason to write. The half text must
        // stay, since the record in memory was never filled from it.
        handler.DataObj.DirtyBit = true;
        _run.Game.Wait(_run.Files.SaveNow(handler));
        _run.Pause();

        Assert.Equal("""{"coins":9""", File.ReadAllText(SaveRun.PathOf("purse.txt")));
    }

    [Fact]
    public void A_save_that_was_awaited_survives_a_restart()
    {
        var purse = Open("purse.txt");
        for (var i = 0; i < 50; i++)
        {
            Spend(purse);
            // The awaited save starts while this one may still be running, and must not end before
            // the latest change is on disk. The restart that follows drops whatever is unwritten,
            // so a save that reported too early would show.
            _run.Files.SaveAllFileData();
            _run.Game.Wait(_run.Files.SaveAllFileData());
            _run.Files.DisableFileHandlerForGameRestart();

            Assert.Equal(purse.Coins, Stored("purse.txt").Coins);
        }
    }

    [Fact]
    public void A_restart_gives_up_what_was_not_written_but_keeps_what_the_end_of_a_feature_changes()
    {
        var purse = Open("purse.txt");
        var late = Open("late.txt");
        // The place of the restart call decides: purse changes before it and falls back to 5, late
        // changes after it and is written as 4 when its handler is disposed.
        Spend(purse);
        _run.Files.DisableFileHandlerForGameRestart();
        Spend(late);

        foreach (var handler in _open)
            handler.Dispose();

        Assert.Equal((5, 4), (Open("purse.txt").Coins, Open("late.txt").Coins));
    }

    [Fact]
    public void Files_put_in_place_of_all_others_are_not_overwritten_by_the_run_that_ends()
    {
        var purse = Open("purse.txt");
        Spend(Open("other.txt"));
        _run.Pause();
        // The purse is changed but unsaved when the files are replaced, so the next pause would
        // put 4 over the 70 if the old handlers could still write. As isWhole is true, other.txt
        // must vanish although the dictionary does not name it.
        Spend(purse);
        _run.Files.ReplaceSaveFiles(new Dictionary<string, byte[]> { ["purse.txt"] = """{"coins":70}"""u8.ToArray() }, isWhole: true);
        _run.Pause();

        Assert.Equal(70, Stored("purse.txt").Coins);
        Assert.Equal(["purse.txt"], Directory.GetFiles(DataFolders.Saves).Select(Path.GetFileName));
    }

    [Fact]
    public void The_last_ten_games_that_were_replaced_are_kept_in_order_also_where_the_clock_goes_back()
    {
        for (var replacement = 1; replacement <= 12; replacement++)
        {
            // The first call finds no purse to put aside. Calls 2 to 12 put aside the coins 1 to
            // 11, of which the last ten are 2 to 11.
            SaveFolder.Current.Replace(new Dictionary<string, byte[]> { ["purse.txt"] = System.Text.Encoding.UTF8.GetBytes($$"""{"coins":{{replacement}}}""") }, isWhole: false);
            // After the sixth call the clock falls back by 900 days, so names made from the time
            // alone would sort wrongly.
            _run.Game.Time.Now = _run.Game.Time.Now.AddDays(replacement == 6 ? -900 : 0);
        }

        var kept = Directory.GetDirectories(SaveRun.PathOf("replaced")).Order(StringComparer.Ordinal);
        Assert.Equal(Enumerable.Range(2, 10), kept.Select(folder => JsonConvert.DeserializeObject<Purse>(File.ReadAllText(Path.Combine(folder, "purse.txt")))!.Coins));
    }

    /// <summary>Otherwise it would be replaced again, with another start, until its feature has read it.</summary>
    [Fact]
    public void Damage_is_gone_with_the_file_that_had_it()
    {
        // A list is no record, so opening this file finds damage; replacing the file must clear
        // that finding too.
        File.WriteAllBytes(SaveRun.PathOf("purse.txt"), "[]"u8);
        Open("purse.txt");
        _run.Files.ReplaceSaveFiles(new Dictionary<string, byte[]> { ["purse.txt"] = """{"coins":70}"""u8.ToArray() });
        Assert.Empty(_run.Game.Headless.Finish(_run.Files.FindDamaged()));
    }

    [Theory]
    [InlineData("kept")]
    [InlineData(".complete")]
    [InlineData("folder")]
    public void An_impossible_name_among_other_save_files_moves_none_of_them(string name)
    {
        Spend(Open("purse.txt"));
        _run.Pause();
        Directory.CreateDirectory(SaveRun.PathOf("folder"));

        // Two possible names stand before the impossible one. The exception has to come before
        // either is moved, so the purse keeps its 4 coins and new.txt does not appear.
        Assert.Throws<IOException>(() => _run.Files.ReplaceSaveFiles(
            new Dictionary<string, byte[]> { ["purse.txt"] = [], ["new.txt"] = [], [name] = [] }));

        Assert.Equal(4, Stored("purse.txt").Coins);
        Assert.Equal(["purse.txt"], Directory.GetFiles(DataFolders.Saves).Select(Path.GetFileName));
    }

    [Fact]
    public void A_way_back_to_the_former_files_that_was_cut_short_is_finished_by_the_next_start()
    {
        Spend(Open("purse.txt"));
        _run.Pause();
        _run.Files.ReplaceSaveFiles(new Dictionary<string, byte[]> { ["purse.txt"] = """{"coins":70}"""u8.ToArray(), ["new.txt"] = [] });
        // The ".back" file marks a return that has begun and names the files that did not exist
        // before. Finishing it restores the purse with 4 coins and deletes new.txt.
        SafeFile.WriteAllText(Path.Combine(Directory.GetDirectories(SaveRun.PathOf("replaced")).Single(), ".back"), "new.txt");

        SaveFolder.Current.FinishInterrupted();

        Assert.Equal(4, Stored("purse.txt").Coins);
        Assert.Equal(["purse.txt"], Directory.GetFiles(DataFolders.Saves).Select(Path.GetFileName));
    }

    [Fact]
    public void A_former_file_that_another_program_holds_goes_back_later_also_after_a_kill()
    {
        Spend(Open("purse.txt"));
        Spend(Open("other.txt"));
        _run.Pause();
        _run.Files.ReplaceSaveFiles(new Dictionary<string, byte[]> { ["purse.txt"] = """{"coins":70}"""u8.ToArray(), ["other.txt"] = [] });
        // Both files existed before, so the list of files to delete is empty.
        SafeFile.WriteAllText(Path.Combine(Directory.GetDirectories(SaveRun.PathOf("replaced")).Single(), ".back"), "");

        using (Hold("purse.txt"))
            SaveFolder.Current.FinishInterrupted();
        // The held purse still has the new 70 while the other file is back at 4; one blocked file
        // does not stop the rest.
        Assert.Equal((70, 4), (Stored("purse.txt").Coins, Stored("other.txt").Coins));

        // What the folder object still remembers is dropped, as a kill would do, so the second
        // attempt has only the disk to go by.
        SaveFolder.DropAllUnwritten();
        SaveFolder.Current.FinishInterrupted();
        Assert.Equal(4, Stored("purse.txt").Coins);
    }

    [Fact]
    public void What_cannot_move_in_at_the_start_is_read_and_written_all_the_same()
    {
        foreach (var name in (string[])["incoming/blocked.txt", "incoming/purse.txt", "incoming/.complete"])
            SafeFile.WriteAllText(SaveRun.PathOf(name), name.EndsWith("txt", StringComparison.Ordinal) ? """{"coins":9}""" : "");
        // The folder keeps blocked.txt from moving in, yet its 9 coins must be read. Once the
        // folder is gone, a save writes them although nobody changed the record.
        Directory.CreateDirectory(SaveRun.PathOf("blocked.txt"));

        SaveFolder.Current.FinishInterrupted();
        Assert.Equal((9, 9), (Open("blocked.txt").Coins, Open("purse.txt").Coins));

        Directory.Delete(SaveRun.PathOf("blocked.txt"));
        _run.Game.Wait(_run.Files.SaveAllFileData());
        Assert.Equal((9, 9), (Stored("blocked.txt").Coins, Stored("purse.txt").Coins));
    }

    public void Dispose() => _run.Dispose();

    private Purse Open(string name)
    {
        // Each call makes a new handler and loads from disk again, even for a name that is already
        // open.
        var handler = new PurseHandler(name);
        _open.Add(handler);
        _run.Game.Wait(handler.AsyncLoadDataAndRegisterHandler());
        return handler.DataModifier;
    }

    /// <summary>
    /// FileShare.None makes other attempts to open the file fail until the stream is disposed.
    /// </summary>
    private static FileStream Hold(string name) => new(SaveRun.PathOf(name), FileMode.Open, FileAccess.Read, FileShare.None);

    private static void Spend(Purse purse)
    {
        purse.Coins--;
        purse.DirtyBit = true;
    }

    private static Purse Stored(string name) => JsonConvert.DeserializeObject<Purse>(File.ReadAllText(SaveRun.PathOf(name)))!;

    private sealed class Purse : DataObject
    {
        [JsonProperty("coins")]
        public int Coins { get; set; } = 5;

        [JsonProperty("tools")]
        public List<string> Tools { get; set; } = ["hint", "pick"];

        [JsonProperty("name")]
        public string Name { get; set; } = "new";
    }

    private sealed class PurseHandler(string name) : FileHandler<Purse>(name);

    private sealed class StrictHandler : EncryptedFileHandler
    {
        public override string FileName => "purse.txt";

        public override DataObject DataObj { get; } = new Purse();
    }
}
