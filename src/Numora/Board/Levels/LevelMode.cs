namespace Numora.Board;

/// <summary>The series that a level belongs to. Save files hold the number.</summary>
internal enum LevelMode
{
    Relax = 0,
    Expert = 1,
}
