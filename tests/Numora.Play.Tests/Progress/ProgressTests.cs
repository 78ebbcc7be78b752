/*
 * Checks what the progress managers keep, clear and count: the boards of the two series, chapters,
 * daily averages, level results and the games of a day. The tests act through the managers and
 * signals of ProgressRun and use Restart to see whether the state survives in the saves. Begin
 * puts a level on a board, and Complete ends one with a chosen kind of play. Because Restart
 * replaces the managers, boards are fetched again after it.
 */
using Numora.Board;
using Numora.Chapters;
using Numora.Play.Series;
using Numora.Tests.Board;
using Tolvane.Core;
using Tolvane.Metrics;

namespace Numora.Tests.Progress;

public sealed class ProgressTests : ProgressRun
{
    [Fact]
    public void A_solved_level_makes_room_for_the_next()
    {
        Begin(41, Boards.RelaxLevelProgress);
        var expert = Begin(7, Boards.ExpertLevelProgress);

        Complete(41, ModeGameplayScreen.Series);
        // The index moves on at once, but the solved grid stays until time advances; code that
        // shows the solved board can still read it here.
        Assert.NotNull(Boards.RelaxLevelProgress.Grid);
        Assert.Equal(42, Player.RelaxLevelIndex);

        Advance(0.1);
        var relax = Boards.RelaxLevelProgress;
        // The emptied record already carries the index of the next level, while grid, level data
        // and undo moves are gone.
        Assert.Equal((42, null, null, null), (relax.LevelIndex, relax.Grid, relax.PuzzleLevelData, relax.ActionStack));
        Assert.Same(expert, Boards.ExpertLevelProgress.Grid);
        Assert.Equal(1, Player.GetCurrentLevelIndex(LevelDifficulty.Medium));
    }

    [Fact]
    public void A_kind_of_play_that_says_nothing_leaves_the_series_alone()
    {
        var grid = Begin(5, Boards.RelaxLevelProgress);

        // 99 stands for a kind with no rules of its own: ending such a level must neither clear
        // the board nor raise a count.
        Complete(5, new KindOfPlay((LevelType)99));
        Advance(0.1);

        Assert.Same(grid, Boards.RelaxLevelProgress.Grid);
        Assert.Equal((0, 0), (Player.TotalLevelsCompleted, Player.TotalDifficultyLevelsCompleted));
    }

    [Fact]
    public void A_board_and_its_moves_outlive_a_restart()
    {
        var level = BoardFixture.Level("3 + [4] = [7]");
        var board = Boards.RelaxLevelProgress;
        // Column 2 holds the 4, after "3" and "+". It is marked as input by hand so that a tile
        // can be placed there.
        board.ResumeOrBegin(level, startAfresh: false).GridCells[0, 2].IsInputCell = true;
        board.Grid!.GridCells[0, 2].Place(4);
        new UndoStack(board).Push(new GamePlayActionData(BaseGamePlayActionEnum.MoveToSelectedCellAction, -1, 2, 0, -1));

        Restart();

        board = Boards.RelaxLevelProgress;
        Assert.Equal("4", board.ResumeOrBegin(level, startAfresh: false).GridCells[0, 2].Value);
        // The move was pushed with target 2 and source 0, and both numbers must come back from the
        // save.
        Assert.Equal((2, 0), (board.ActionStack![0].TargetCellTileId, board.ActionStack[0].SourceDraggableTileId));

        // Another level index makes the saved board stale: ResumeOrBegin then starts afresh
        // although startAfresh is false, and the old moves go with it.
        level.LevelIndex = 1;
        Assert.Equal("", board.ResumeOrBegin(level, startAfresh: false).GridCells[0, 2].Value);
        Assert.Null(new UndoStack(board).Pop());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void However_much_is_granted_chapters_open_one_at_a_time(int seed)
    {
        // The seed fixes grants, introductions and restarts, so a failing case can be repeated.
        var random = new Random(seed);
        var targets = Game.Finish(Game.Host.Content.Load<ChaptersProgressDataAsset>(ChaptersProgressDataAsset.Key).AsTask());
        var granted = 0;
        for (var i = 0; i < 400; i++)
        {
            var grant = random.Next(1, 49);
            granted += grant;
            Signals.Fire(new GrantChapterProgressSignal(grant));
            // Read before the check below, which may change both values. A chapter is due when the
            // current one is full and no introduction is still waiting.
            var (chapter, isDue) = (Chapters.ChapterIndex, Chapters.IsChapterCompleted && Chapters.IntroDueFrom == null);
            Assert.Equal(isDue, Chapters.CheckUnlockNewChapter());
            Assert.Equal(isDue ? chapter + 1 : chapter, Chapters.ChapterIndex);
            // The player's index runs one ahead while a full chapter waits for the next to open.
            Assert.Equal(Chapters.IsChapterCompleted ? Chapters.ChapterIndex + 1 : Chapters.ChapterIndex, Player.CurrentChapterIndex);
            // Nothing granted may be lost: the targets of the chapters behind plus the current
            // progress equal the sum of the grants. With targets of 10 and 20 behind and 5 in the
            // current chapter, 35 were granted.
            Assert.Equal(granted, Chapters.GetChapterProgress().Progress + Enumerable.Range(0, Chapters.ChapterIndex).Sum(targets.GetTotalProgress));
            // Left out in about two of three rounds, so surplus progress piles up behind an
            // introduction that still blocks the next chapter.
            if (random.Next(3) == 0)
                Chapters.MarkIntroduced();
            if (random.Next(20) == 0)
                Restart();
        }
    }

    [Fact]
    public void Every_chapter_has_its_words()
    {
        Game.Finish(ChapterContent.Register(Game.Host.Content));

        for (var index = 0; index < ChapterController.MAX_CHAPTERS; index++)
        {
            var chapter = Game.Host.Content.Get<ChapterMetaData>(ChapterMetaData.KeyOf(index));
            var lines = chapter!.chapterDescription.Split('\n');
            Assert.Equal(2, lines.Length);
            Assert.All(lines, line => Assert.InRange(line.Length, 10, 36));
        }
    }

    [Fact]
    public void Only_three_earlier_days_count()
    {
        Assert.Equal(0, Player.GetAvgLevelsClearedPerDay());
        var days = new[] { ("28Feb2025", 1), ("01Mar2025", 5), ("02Mar2025", 6), ("03Mar2025", 7), ($"{Game.Time.Now:ddMMMyyyy}", 9) };
        foreach (var (day, count) in days)
            Player.SetAvgLevelsClearedPerDay(day, count);

        // The 14 is 1 + 6 + 7, the one way to reach it with three of these counts; today's 9 is
        // not among them.
        Assert.Equal(14 / 3f, Player.GetAvgLevelsClearedPerDay());
    }

    [Fact]
    public void The_latest_results_are_kept_in_order()
    {
        // The completion time repeats the level number, so a result found later shows which level
        // it came from.
        for (var level = 0; level < 51; level++)
            Player.AddToPlayerLevelData(LevelMode.Relax, level, new SingleLevelData { CompletionTime = level });
        Restart();
        Player.AddToPlayerLevelData(LevelMode.Relax, 51, new SingleLevelData());

        // Levels 0 to 51 make 52 results. Level 1 is gone and level 2 is still there, so the
        // newest 50 remain, also when the last is added after a restart.
        Assert.Null(Player.GetPlayerLevelData(LevelMode.Relax, 1));
        Assert.Equal(2, Player.GetPlayerLevelData(LevelMode.Relax, 2)?.CompletionTime);
        // The same number in the other series finds nothing, as results are kept by mode.
        Assert.Null(Player.GetPlayerLevelData(LevelMode.Expert, 2));
    }

    [Fact]
    public void Games_of_today_begin_anew_with_the_first_start_of_a_day()
    {
        Player.IncrementRelaxGamesPlayedToday();
        Restart();
        Assert.Equal(1, Player.GetTotaRelaxGamesPlayedToday());

        Game.Time.Advance(TimeSpan.FromDays(2).TotalSeconds);
        Restart();
        Assert.Equal(0, Player.GetTotaRelaxGamesPlayedToday());

        var starts = DependencyProvider.TryGetInstance<PeriodicMetricsDataHandler>()!
            .GetData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionCount)!.GetData();
        // Day 0 has two starts, the constructor's and the first Restart; the one after the jump
        // falls on day 2. Day 1 had none and gets no entry.
        Assert.Equal(["0: 1 1", "2: 1"], starts.Select(day => $"{day.Key}: {string.Join(' ', day.Value)}"));
    }

    private static Grid Begin(int index, LevelProgressData board)
    {
        var level = BoardFixture.Level("3 + [4] = 7");
        level.LevelIndex = index;
        return board.ResumeOrBegin(level, startAfresh: false);
    }

    private void Complete(int index, KindOfPlay kind) => Get<LevelProgressManager>().EndLevel(
        new LevelCompleteSignal(LevelMode.Relax, LevelDifficulty.Medium, kind.Type, index, [], 1), kind, () => { });
}
