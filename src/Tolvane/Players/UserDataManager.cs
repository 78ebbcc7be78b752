using Tolvane.Data;

namespace Tolvane.Players;

public sealed class UserDataManager() : FileHandler<UserData>(UserFile)
{
    internal const string UserFile = "userData.txt";

    public string UserId => DataModifier.UserId;

    public string GamePlayerId => DataModifier.GamePlayerId;
}
