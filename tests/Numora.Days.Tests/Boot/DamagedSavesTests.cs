/*
 * Starts the game on a folder of well-formed saves with impossible contents and checks that play
 * goes on with whatever can still be used. MakeFolder runs as an argument of the base constructor,
 * so the files exist before the game starts. The single test then reads league, quests and a popup
 * from that running game, and Dispose removes the folder after the game has ended.
 */
using Engine.Hosting;
using Numora.Leaderboard;
using Numora.Quests;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Numora.Tests.Boot;

/// <summary>What intact files may hold and no game has written.</summary>
public sealed class DamagedSavesTests() : RunningGame(folder: MakeFolder())
{
    private const string Today = "2026-03-05";

    /// <summary>Nulls where there is something, and values that no sum can hold.</summary>
    private const string NullsAndLargeValues = """
        {"sn":3,"dn":0,"data":{"Day":{
          "SessionCount":{"tv":{"-2":[9223372036854775807,9223372036854775807],"-1":null}},
          "SessionLength":{"tv":{"-2":[9223372036854775807,9223372036854775807],"-1":null}}}}}
        """;

    /// <summary>
    /// Three places in the league but only the player's own score, 7; the two bots have names and
    /// no scores, which the test expects to read as 0.
    /// </summary>
    private const string NamesWithoutScores =
        """{"id":1,"state":2,"currentLb":{"ps":7,"bn":{"0":"Logan","1":"Hunter"},"st":"2026-03-02","et":"2026-03-09"}}""";

    [Fact]
    public void The_league_goes_on_and_a_quest_that_cannot_be_makes_way_for_a_new_one()
    {
        Assert.True(Game.Shows("Relax Level 1"));
        Assert.Equal([7, 0, 0], Get<LeaguesLeaderboardGameManager>().GetCurrentPlayerPanels().Select(row => row.PlayerProfileData!.PlayerScore));
        var quests = QivDailyQuestsMechanic.Current!.GetQuestsDetailedInfo().Quests;
        // Each saved quest has progress 7. The middle one has an unknown kind, so a new quest with
        // progress 0 stands in its place while its neighbours keep theirs.
        Assert.Equal([7, 0, 7], quests.Select(quest => quest.CurrentProgress));
        Assert.Equal([SingleQuestStatus.CompletedAndSeen, SingleQuestStatus.InProgress, SingleQuestStatus.CompletedAndSeen], quests.Select(quest => quest.QuestStatus));
        Assert.All(quests, quest => Assert.NotEqual("", quest.QuestName));

        ScreenManager.OpenPopup<VureRivuroTreasureLadderPopup>(new VureRivuroPopupData());
        Settle();
        Assert.True(Game.Shows("more equations"));
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(Game.DataFolder, recursive: true);
    }

    private static string MakeFolder()
    {
        var folder = Directory.CreateTempSubdirectory("numora-damaged-").FullName;
        Save("periodicData.dat", NullsAndLargeValues);
        Save("refilling_inv.txt", """{"ro":{"BattleModeTickets":null}}""");
        Save("botLb.txt", NamesWithoutScores);
        Save("game_daily_quests.dat", Quests(QivQuestType.NumberOfEquations.Value, "NoLongerThere", QivQuestType.NumberOfDuels.Value));
        // Nine times the same kind, so the popup opened by the test also has to cope with
        // duplicates.
        Save("daily_quests.dat", Quests([.. Enumerable.Repeat(VureRivuroQuestType.CompleteEquations.Value, 9)]));
        return folder;

        void Save(string name, string text) => SafeFile.WriteAllText(Path.Combine(folder, "saves", name), text);
        string Quests(params string[] kinds) =>
            $$"""{"qday":"{{Today}}","qd":[{{string.Join(',', kinds.Select(kind => $$"""{"qtype":"{{kind}}","qp":7,"qs":2}"""))}}]}""";
    }
}
