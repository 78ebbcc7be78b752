/*
 * Checks which popups come between a solved board and the completion screen, and that they stop
 * when the player goes elsewhere. The scripted commands set date, level and video behaviour so
 * that certain scenes fall due. SolveAndWatch then solves the board, closes each popup and returns
 * their types in the order they appeared.
 */
using Numora.Daily;
using Numora.Leaderboard;
using Numora.LevelComplete;
using Numora.Quests;
using Numora.Race.Popups;
using Numora.Store.Multiplier;
using Tolvane.House;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Numora.Tests.Rewards;

/// <summary>What comes between a solved board and "Level complete!".</summary>
public sealed class ScenesAfterLevelTests() : PlayedGame("scenes-after-level")
{
    [Fact]
    public void The_house_waits_while_the_player_has_two_scenes_of_his_own()
    {
        Do("date 2026-03-05 12:00", "levels 60", "size 118 256", "films watched", "wait 2", "tap Start", "wait 1", "tap Play", "wait 1");
        Do("level relax", "solve 1", "date 2026-03-05 12:09", "films player");
        // Filling the quests of the day makes the streak popup due for the next solved level.
        foreach (var quest in QivDailyQuestsMechanic.Current!.GetQuestsDetailedInfo().Quests)
            QuestsUpdater.UpdateProgress(new QuestProgressRequest(quest.QuestType, quest.TargetProgress, "test"));
        // The race and the streak take this level, so no BreakPopup may appear.
        Assert.Equal([typeof(DesertRaceOutroPopup), typeof(DailyQuestStreakPopup)], SolveAndWatch());

        Session.GoOn();
        // With the streak shown already, one scene of the player's own is left, and the break
        // comes before it.
        Assert.Equal([typeof(BreakPopup), typeof(DesertRaceOutroPopup)], SolveAndWatch());
    }

    /// <summary>A message of the house leads to another page, whatever lies over the board.</summary>
    [Theory]
    [InlineData("videos", typeof(W2EGatchaPopup))]
    [InlineData("films none", typeof(GameOverLeaderBoardPopup))]
    public void Nothing_follows_who_leaves(string films, Type scene)
    {
        Do("date 2026-03-05 12:00", "levels 18", "size 118 256", films, "level relax", "place 99");
        Session.Game.AdvanceUntil(() => ScreenManager.IsPopupOpen(scene));
        // Leaves while the popup is still open; the 15 seconds give any later scene time to appear
        // if the sequence were still running.
        Do("screen DailyChallengeScreen", "wait 15");
        Assert.True(ScreenManager.GetTopScreen() is DailyChallengeScreen);
        Assert.False(ScreenManager.IsAnyPopupOpen());
        Assert.True(Session.EndsWell());
    }

    /// <summary>Closes each scene as soon as it is there.</summary>
    private List<Type> SolveAndWatch()
    {
        var scenes = new List<Type>();
        Do("place 99");
        Session.Game.AdvanceUntil(() =>
        {
            // A popup stays open for a while as it closes. Skipping closing ones records each
            // scene once, and waiting for the intro closes it when it is fully there.
            if (ScreenManager.GetPopupIfAnyOpen() is { IsClosing: false, IsIntroCompleted: true } scene)
            {
                scenes.Add(scene.GetType());
                scene.Close();
            }

            return ScreenManager.GetTopScreen() is BaseLevelCompleteScreen;
        });
        return scenes;
    }
}
