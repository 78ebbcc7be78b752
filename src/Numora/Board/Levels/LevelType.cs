namespace Numora.Board;

/// <summary>The kind of play; the level screens set it on the level that they open.</summary>
internal enum LevelType
{
    NormalGame = 0,
    DailyChallenge = 1,
    BattleMode = 2,
}
