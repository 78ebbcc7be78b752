using Newtonsoft.Json;
using Tolvane.Items;

namespace Numora.Quests;

/// <summary>What quests are worth: their part of the game's economy.</summary>
/// <param name="DailyQuests">For each of the three quests of a day.</param>
/// <param name="EquationLadder">The rungs from below.</param>
/// <param name="EquationLadderTop">For all rungs together.</param>
[JsonObject(ItemRequired = Required.Always)]
internal sealed record QuestRewards(
    List<List<InventoryGrantItem>> DailyQuests, List<LadderRung> EquationLadder, List<InventoryGrantItem> EquationLadderTop);

/// <param name="Equations">Solved since midnight.</param>
internal sealed record LadderRung(int Equations, VureRivuroGrantItem Reward);
