using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.CrossPromotion.Data;

/// <summary>All games of the maker, this one included.</summary>
public sealed class GameDetails
{
    private const int LongestId = 64;

    /// <summary>Each has three pictures to fetch.</summary>
    private const int MostGames = 50;

    /// <summary>Address of the maker's mark.</summary>
    [JsonProperty("velkoLogo")]
    public string VelkoLogo { get; set; } = "";

    /// <summary>By game id.</summary>
    [JsonProperty("games")]
    public Dictionary<string, GameDetail> Games { get; set; } = [];

    /// <summary>
    /// Reads the downloaded file. Ids become names of files and addresses are opened, so a game with one that is not valid
    /// is left out.
    /// </summary>
    /// <exception cref="JsonException">This is no such file.</exception>
    public static GameDetails Read(string text)
    {
        var details = JsonConvert.DeserializeObject<GameDetails>(text) ?? throw new JsonException("There are no game details.");
        foreach (var id in details.Games.Keys.Skip(MostGames).ToList())
            details.Games.Remove(id);
        foreach (var (id, game) in details.Games.Where(entry => !IsValid(entry.Key, entry.Value)).ToList())
        {
            Dudodu.LogError($"The details of the game '{id}' are not valid");
            details.Games.Remove(id);
        }

        foreach (var game in details.Games.Values.Where(game => !CommonUtil.IsSecureAddress(game.Assets.VideoLink)))
            game.Assets.VideoLink = "";
        return details;
    }

    private static bool IsValid(string id, GameDetail? game) =>
        id.Length is > 0 and <= LongestId
        && id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_')
        && game?.Assets is { } assets
        && CommonUtil.IsSecureAddress(assets.GameIcon)
        && CommonUtil.IsSecureAddress(assets.CarouselPhone)
        && CommonUtil.IsSecureAddress(assets.CarouselTablet);
}
