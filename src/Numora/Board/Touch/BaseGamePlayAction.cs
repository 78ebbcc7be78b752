namespace Numora.Board;

/// <summary>A move of tiles that can be carried out and taken back.</summary>
internal abstract class BaseGamePlayAction
{
    public abstract BaseGamePlayAction DoAction();

    public abstract BaseGamePlayAction UndoAction();
}
