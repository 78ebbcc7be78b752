namespace Numora.Duels;

/// <summary>The leagues of the duels, lowest first. Save files hold the number.</summary>
internal enum BattleModeLeague
{
    Bronze1 = 0,
    Silver3 = 1,
    Silver2 = 2,
    Silver1 = 3,
    Gold3 = 4,
    Gold2 = 5,
    Gold1 = 6,
    Diamond3 = 7,
    Diamond2 = 8,
    Diamond1 = 9,
    EternalMaster = 10,
}
