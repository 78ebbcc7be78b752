/*
 * Loads the player's picture and the bots' pictures if such assets exist, and finds a bot's
 * picture by hashing its name, so no choice has to be saved.
 */
using Engine.Drawing;
using Tolvane.Common;

namespace Tolvane.Profiles;

/// <summary>Portraits; a game need not have any.</summary>
public sealed partial class PlayerProfileManager
{
    private const string PlayerPictureKey = "PlayerDefaultAvatar";
    private const string BotPicturesKey = "DefaultAvatars";

    /// <summary>
    /// Empty until the background load ends, and bots have no picture till then. The hash picks the
    /// place: as uint, -1 is 4294967295, which with 10 pictures gives 5, not a negative index.
    /// </summary>
    private IReadOnlyList<Sprite> _botPictures = [];
    private Sprite? _playerPicture;

    public Sprite? GetPlayerProfilePic() => _playerPicture;

    /// <summary>The same name always has the same picture.</summary>
    public Sprite? GetBotProfilePic(string? botName) =>
        string.IsNullOrEmpty(botName) || _botPictures.Count == 0
            ? null
            : _botPictures[(int)((uint)StableHash.Of(botName) % _botPictures.Count)];

    private async Task LoadDefaultPlayerProfilePic()
    {
        if (await Assets.CheckForAsset(PlayerPictureKey))
            _playerPicture = await Assets.LoadAssetAsync<Sprite>(PlayerPictureKey);
        else
            Dudodu.Log("No player avatar found");
    }

    private async Task LoadBotProfilePics()
    {
        if (await Assets.CheckForAsset(BotPicturesKey))
            _botPictures = await Assets.LoadAssetAsync<IReadOnlyList<Sprite>>(BotPicturesKey) ?? [];
        else
            Dudodu.Log("No default avatars found");
    }
}
