using System.Text;
using System.Text.RegularExpressions;
using Engine.Timing;
using Tolvane.CloudSave;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Network;
using Tolvane.Players;

namespace Tolvane.DeveloperTools;

/// <summary>
/// All save files as an archive on a server, from where another device can take them. The archive never lies on the disk,
/// and the save files change only once all of it is here and intact.
/// </summary>
internal static partial class FileArchiver
{
    private const int TimeOutSeconds = 900;
    private const string Platform = "Android";

    private static string AuthHeader =>
        "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(ServiceSettings.Current.ArchivePassword));

    /// <param name="archiveName">Letters, digits, "_" and "-".</param>
    public static async Task ArchiveFiles(string archiveName)
    {
        if (!PlainName().IsMatch(archiveName))
            throw new WrongEntryException("A name has letters, digits, \"_\" and \"-\" only.");
        var url = UrlOf($"{archiveName}_{DependencyProvider.Get<UserDataHandler>().GamePlayerId}.zip");
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
        await Send("PUT", url, SaveArchive.Pack(SaveFolder.Current.ReadIntact()));
    }

    /// <summary>Those of all players of the game.</summary>
    public static async Task<List<string>> GetServerArchives()
    {
        var listing = await Send("GET", UrlOf(""));
        return [.. ArchiveName().Matches(Encoding.UTF8.GetString(listing)).Select(name => name.Value).Distinct()];
    }

    /// <summary>The present run saves nothing any more, so the game has to restart. After a failure nothing has changed.</summary>
    public static async Task RestoreArchiveFromServer(string archiveFileName)
    {
        var archive = await Send("GET", UrlOf(archiveFileName));
        var folder = SaveFolder.Current;
        var files = await Workers.Run(() => SaveArchive.Unpack(archive, folder));
        // Every saved game has this file and something that it speaks of.
        if (!files.ContainsKey(SavedGameDataManager.SavedGameFile) || files.Count == 1)
            throw new InvalidDataException("The archive holds no saved game");
        // Otherwise the cloud copy, having been played more, would take its place at once.
        var saves = DependencyProvider.Get<CommonDataHandler>();
        var present = saves.TryGetRegisteredFileHandler(typeof(SavedGameDataManager)) as SavedGameDataManager;
        var game = SavedGameData.Of(files);
        game.SecondsPlayed = (present?.DataModifier.SecondsPlayed ?? 0) + 1;
        files[SavedGameDataManager.SavedGameFile] = game.ToReplacement();
        saves.ReplaceSaveFiles(files, isWhole: true);
    }

    private static Uri UrlOf(string file)
    {
        if (ServiceSettings.Current.ArchiveServer is not { Length: > 0 } server)
            throw new WrongEntryException("No archive server is set.");
        var game = DependencyProvider.Get<GameCallbacksHandler>().GetGameId();
        return new Uri($"{server.TrimEnd('/')}/{CommonConstants.EnvironmentString}/{game}/{Platform}/{Uri.EscapeDataString(file)}");
    }

    private static async Task<byte[]> Send(string method, Uri url, byte[]? body = null)
    {
        var request = new WebRequest(url, method) { Body = body, TimeOutSeconds = TimeOutSeconds };
        request.SetSecretHeader("Authorization", AuthHeader);
        if (body != null)
            request.SetRequestHeader("Content-Type", "application/zip");
        await request.SendAsync();
        return request is { Result: WebResult.Success }
            ? request.Data
            : throw new HttpRequestException($"{method} {url.AbsolutePath}: {request.Error} {request.Text}".TrimEnd());
    }

    [GeneratedRegex(@"^[A-Za-z0-9_-]+\z")]
    private static partial Regex PlainName();

    [GeneratedRegex(@"[\w-]+\.zip")]
    private static partial Regex ArchiveName();
}
