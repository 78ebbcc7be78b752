using Tolvane.Data;

namespace Tolvane.Players;

public sealed class UserDataManager() : FileHandler<UserData>("userData.txt")
{
    public string UserId => DataModifier.UserId;

    public string GamePlayerId => DataModifier.GamePlayerId;

    /// <summary>Changes the record and marks it for the next save.</summary>
    public void Change(Action<UserData> change)
    {
        change(DataModifier);
        DataModifier.DirtyBit = true;
    }
}
