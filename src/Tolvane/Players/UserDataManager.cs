using Tolvane.Data;

namespace Tolvane.Players;

public sealed class UserDataManager() : FileHandler<UserData>("userData.txt")
{
    public string UserId => DataModifier.UserId;

    public string GamePlayerId => DataModifier.GamePlayerId;
}
