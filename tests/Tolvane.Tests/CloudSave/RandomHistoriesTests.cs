/*
 * Plays random histories of several places that share one drive and checks that the longest game
 * wins and no other is lost. Visit moves a Place's files in, lets the one Computer start, play and
 * close on them, and moves them out again; Sync carries the copy between the place and _server.
 * Each minute played adds a unique number to the Diary, which is saved with the game, so Check can
 * tell from these lists which game lives on where.
 */
using System.IO.Compression;
using Engine.Hosting;
using Engine.Input;
using Newtonsoft.Json;
using Tests.Shared;
using Tolvane.Data;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.CloudSave;

/// <summary>
/// Two or three computers on one cloud drive, in whatever order things happen. One game sits down at each of them in turn; what
/// the others do meanwhile comes to it with the drive.
/// </summary>
public sealed class RandomHistoriesTests : IDisposable
{
    private readonly string _drive = Directory.CreateTempSubdirectory("numora-drive-").FullName;
    /// <summary>
    /// The fixed seed makes each run alike. All histories draw from this one sequence, so a later
    /// history can be repeated only together with those before it.
    /// </summary>
    private readonly Random _random = new(Seed: 1);
    private readonly Computer _seat;
    private List<Place> _places = [];
    private byte[] _server = [];
    private DiaryFile _diary = null!;
    /// <summary>
    /// Never set back, so no two minutes share a number, not even across histories.
    /// </summary>
    private int _lastAct;

    public RandomHistoriesTests() => _seat = new Computer(_drive);

    private string CopyFile => Path.Combine(_drive, "SavedGameData.zip");

    private GameRun Game => _seat.Run.Game;

    [Fact]
    public void The_game_that_was_played_most_stays_and_every_other_is_kept()
    {
        var histories = LongCheck.Count(sample: 60, whole: 1000);
        for (var history = 0; history < histories; history++)
        {
            // Two and three places in turn.
            _places = [.. Enumerable.Range(0, 2 + history % 2).Select(_ => new Place(CopyFile))];
            _server = [];
            for (var visit = 0; visit < 7; visit++)
                Visit(_places[_random.Next(_places.Count)], Live);
            Game.Time.Now = Game.Time.Now.AddYears(3);
            // An action other than Live makes Visit leave out its random mishaps: it syncs, closes
            // properly and syncs again. One round lets each place meet the others' copies.
            _places.ForEach(place => Visit(place, () => { }));
            var most = _places.Max(place => place.Ends.Max(end => end.Length));
            // Where several were played alike, the next minute decides.
            Visit(_places[0], PlayMinute);
            // Carries the game with the extra minute to the other places, so that all can be
            // expected to end alike.
            _places.ForEach(place => Visit(place, () => { }));

            Check(history, most + 1);
        }
    }

    public void Dispose()
    {
        _seat.Dispose();
        Directory.Delete(_drive, recursive: true);
    }

    private void Check(int history, int most)
    {
        var last = _places[0].Ends[^1];
        Assert.True(last.Length == most, $"History {history} ends with {last.Length} minutes instead of {most}");
        Assert.All(_places, place => Assert.Equal(last, place.Ends[^1]));
        var kept = _places.SelectMany(place => place.Replaced).Append(last).ToList();
        // Each sitting's end must be the beginning of a kept game: [4, 5] lives on in [4, 5, 9]
        // but not in [4, 6]. Kept are the final game and those the places have set aside as
        // replaced.
        Assert.All(_places.SelectMany(place => place.Ends), end => Assert.Contains(kept, game => game.AsSpan().StartsWith(end)));
    }

    private void Visit(Place place, Action live)
    {
        place.MoveIn();
        // Delegates are equal if they have the same target and method, so this comparison works.
        // In Live visits one sync in four is left out.
        if (live != Live || _random.Next(4) > 0)
            Sync(place);
        var isAway = live == Live && _random.Next(5) == 0;
        if (isAway)
            Directory.Move(_drive, _drive + "-away");
        // Spoils the stamp in one Live visit of eight; it has to happen after MoveIn, which
        // replaces the save folder, and before the game reads it.
        if (live == Live && _random.Next(8) == 0)
            SafeFile.WriteAllText(SaveRun.PathOf("SavedGameData.txt"), "{");
        Begin();
        if (isAway)
        {
            Directory.Move(_drive + "-away", _drive);
            Pass(seconds: 2);
        }

        live();
        // In one Live visit of five the game ends without a pause, as in a crash.
        var isClosed = live != Live || _random.Next(5) > 0;
        if (isClosed)
            Close();
        _seat.Run.Files.Freeze();
        place.MoveOut();
        // After a proper close the copy must have at least the minutes of this sitting. Read after
        // MoveOut, which fetches the copy and adds to Ends.
        Assert.True(!isClosed || place.ActsInCopy >= place.Ends[^1].Length, $"{place.Ends[^1].Length} minutes were played, and the copy has {place.ActsInCopy}");
        if (live != Live || _random.Next(4) > 0)
            Sync(place);
    }

    /// <summary>What a player does in one sitting.</summary>
    private void Live()
    {
        // One to five acts, of which four in seven are a minute of play.
        for (var left = _random.Next(1, 6); left > 0; left--)
            switch (_random.Next(7))
            {
                case 0:
                    StandOpen();
                    break;
                case 1:
                    // The last copy of another computer may come only now.
                    _places.ForEach(Sync);
                    break;
                case 2:
                    // Clocks that jump back or ahead by years must not decide which game stays.
                    Game.Time.Now = Game.Time.Now.AddDays(_random.Next(-900, 900));
                    break;
                default:
                    PlayMinute();
                    break;
            }
    }

    private void Begin()
    {
        // A start that takes a copy asks for a restart, and the diary has to be read again from
        // the files it brought. The loop ends with the first start that is content.
        do
        {
            _seat.Restart();
            _diary = new DiaryFile();
            Game.Wait(_diary.AsyncLoadDataAndRegisterHandler());
            _seat.Time.SecondsPlayed = _diary.DataModifier.Seconds;
            _seat.Start();
            _seat.Settle();
        }
        while (_seat.RestartSource != null);
    }

    private void PlayMinute()
    {
        Game.Headless.Press(Key.A);
        _diary.Change(diary => diary.Acts = [.. diary.Acts, ++_lastAct]);
        _seat.Time.SecondsPlayed = _diary.DataModifier.Seconds;
        // Saved before time passes, because Pass may begin anew and then reads the diary from
        // disk.
        Game.Wait(_seat.Run.Files.SaveAllFileData());
        Pass(seconds: 60);
    }

    private void StandOpen()
    {
        for (var minute = 0; minute < 4; minute++)
            Pass(seconds: 60);
    }

    private void Pass(double seconds)
    {
        _seat.StandOpen(seconds);
        if (_seat.RestartSource != null)
            Begin();
    }

    private void Close()
    {
        _seat.Run.Pause();
        _seat.Settle();
    }

    /// <summary>As cloud drives do: where both sides have changed, the one that came first stays.</summary>
    private void Sync(Place place)
    {
        // If the server has not changed since this place's last sync, the place's copy goes up;
        // otherwise it is overwritten. With both at A, one place brings B; another that has made C
        // then finds B instead of A and loses C.
        if (_server.AsSpan().SequenceEqual(place.Synced))
            _server = place.Copy;
        else
            place.Copy = _server;
        place.Synced = _server;
    }

    /// <summary>A computer, also while nobody sits at it.</summary>
    private sealed class Place(string copyFile)
    {
        private Dictionary<string, byte[]> _saves = [];
        private byte[] _copy = [];
        private bool _isHere;

        public byte[] Copy
        {
            // While the place is occupied the file on the drive counts, otherwise the bytes kept
            // here. A missing file reads as empty.
            get => !_isHere ? _copy : File.Exists(copyFile) ? File.ReadAllBytes(copyFile) : [];
            set
            {
                _copy = value;
                // Written through to the drive, so that a running game can notice a copy that
                // arrives during the sitting.
                if (_isHere)
                    File.WriteAllBytes(copyFile, value);
            }
        }

        public byte[] Synced { get; set; } = [];

        /// <summary>The game as each sitting has left it.</summary>
        public List<int[]> Ends { get; } = [];

        public IEnumerable<int[]> Replaced => from file in _saves where file.Key.Contains("replaced") && file.Key.EndsWith("time.txt", StringComparison.Ordinal) select Read(file.Value);

        /// <summary>
        /// Looks at the stored bytes, so it is up to date only after MoveOut. A copy without
        /// time.txt counts as 0.
        /// </summary>
        public int ActsInCopy
        {
            get
            {
                if (_copy.Length == 0)
                    return 0;
                using var archive = new ZipArchive(new MemoryStream(_copy));
                using var content = new MemoryStream();
                archive.GetEntry("time.txt")?.Open().CopyTo(content);
                return Read(content.ToArray()).Length;
            }
        }

        public void MoveIn()
        {
            Directory.Delete(DataFolders.Saves, recursive: true);
            Directory.CreateDirectory(DataFolders.Saves);
            foreach (var (name, content) in _saves)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(SaveRun.PathOf(name))!);
                File.WriteAllBytes(SaveRun.PathOf(name), content);
            }

            File.Delete(copyFile);
            if (_copy.Length > 0)
                File.WriteAllBytes(copyFile, _copy);
            _isHere = true;
        }

        public void MoveOut()
        {
            _saves = Directory.GetFiles(DataFolders.Saves, "*", SearchOption.AllDirectories)
                .ToDictionary(file => Path.GetRelativePath(DataFolders.Saves, file), File.ReadAllBytes);
            // Has to come before _isHere is cleared, or Copy would return the old stored bytes.
            _copy = Copy;
            Ends.Add(_saves.TryGetValue("time.txt", out var diary) ? Read(diary) : []);
            _isHere = false;
        }

        /// <summary>
        /// Empty content deserializes to null and so counts as no minutes.
        /// </summary>
        private static int[] Read(byte[] file) => JsonConvert.DeserializeObject<Diary>(System.Text.Encoding.UTF8.GetString(file))?.Acts ?? [];
    }

    private sealed class Diary : DataObject
    {
        public int[] Acts { get; set; } = [];

        [JsonProperty("tsig")]
        public long Seconds => Acts.Length * 60;
    }

    private sealed class DiaryFile() : FileHandler<Diary>("time.txt");
}
