namespace Numora.Board;

/// <summary>The kind of play; a <see cref="KindOfPlay"/> says what it means.</summary>
internal enum LevelType
{
    NormalGame = 0,
    DailyChallenge = 1,
    BattleMode = 2,
}
