/*
 * Tests saving a game to an archive server and restoring it, against a small server run by the
 * test itself. Answer stores uploads in _archives and hands them out again, unless _reply holds a
 * fixed answer. Press runs a button of the popup and can wait for what it tells; Restart surrounds
 * actions that start the game anew. Coins serves as the mark by which a saved game is recognised.
 */
using System.IO.Compression;
using System.Text;
using Engine.Hosting;
using Numora.Economy;
using Tolvane.DeveloperTools;
using Tolvane.Inventory;
using Tolvane.Network;
using Tolvane.Screens;
using Tolvane.Tests.Network;

namespace Numora.Tests.DeveloperTools;

public sealed class SavedGameArchiveTests : RunningGame
{
    /// <summary>
    /// Uploaded bodies by request path.
    /// </summary>
    private readonly Dictionary<string, string> _archives = [];
    private readonly HttpServer _server;
    /// <summary>
    /// While set, this is sent in answer to any request, and uploads are not stored.
    /// </summary>
    private string? _reply;

    public SavedGameArchiveTests()
    {
        _server = new HttpServer(Answer);
        // The settings are shared by the whole process, so Dispose puts the defaults back.
        ServiceSettings.Current = ServiceSettings.Current with { ArchiveServer = _server.Url, ArchivePassword = "maker:secret" };
    }

    private static int Coins
    {
        get => Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);
        // The inventory takes differences, so the setter adds what is missing: from 777 to 5 it
        // adds -772.
        set => Get<InventoryManager>().AddToInventory(NumoraInventory.Coins, value - Coins, "test");
    }

    [Fact]
    public void A_saved_game_comes_back_whole_though_the_cloud_has_a_newer_one()
    {
        Coins = 777;
        var popup = OpenPopup();
        popup.NameInputField.Text = "rich_1";
        Press(popup, popup.OnSaveBtnClick, "Saved as rich_1.");
        // HTTP basic authorization: user and password, joined by a colon, in Base64.
        Assert.Equal("Basic bWFrZXI6c2VjcmV0", _server.Requests.Last().Headers["Authorization"]);

        // Makes the running game differ from the archive and be the newer one when it is
        // minimised. The restore must still win, and the second restart shows that it lasts.
        Coins = 5;
        Game.Advance(60);
        Game.Minimise(5);
        Restart(() => Press(popup, popup.OnRestoreBtnClick));

        Assert.Equal(777, Coins);
        Restart(() => Tolvane.Core.BootDependencyEvents.OnRestartGame!("test"));
        Assert.Equal(777, Coins);
    }

    [Theory]
    [InlineData(200, "PK damaged", "")]
    [InlineData(200, "", "")]
    [InlineData(200, "readme.txt", "no saved game")]
    [InlineData(404, "gone", "404")]
    public void A_failed_restore_is_told_and_the_game_goes_on(int status, string body, string told)
    {
        var popup = OpenPopup();
        Press(popup, popup.OnSaveBtnClick, "Saved as ");
        Coins = 321;

        // The body readme.txt stands for a real zip with just that entry; the others are sent as
        // plain text.
        _reply = HttpServer.Reply(status, body == "readme.txt" ? ZipWith(body) : body);
        Press(popup, popup.OnRestoreBtnClick, told);
        Game.Minimise(1);
        // The server answers normally again before the restart, which must bring back the 321
        // coins the failed restore left alone.
        _reply = null;

        Restart(() => Tolvane.Core.BootDependencyEvents.OnRestartGame!("test"));
        Assert.Equal(321, Coins);
    }

    [Theory]
    [InlineData("../up", "letters")]
    [InlineData("good", "403")]
    public void A_refused_name_or_upload_is_told(string name, string told)
    {
        var popup = OpenPopup();
        _reply = HttpServer.Reply(403);
        popup.NameInputField.Text = name;
        Press(popup, popup.OnSaveBtnClick, told);
        // Holds for both cases, since the fixed 403 is returned before an upload would be stored.
        Assert.Empty(_archives);
    }

    public override void Dispose()
    {
        ServiceSettings.Current = new ServiceSettings();
        _server.Dispose();
        base.Dispose();
    }

    private SaveLoadCheatPopup OpenPopup()
    {
        Game.Finish(ScreenManager.OpenPopupByTypeAsync(typeof(SaveLoadCheatPopup), new ZumScreenData()));
        var popup = GameHost.Require().Stage.FindAnywhere<SaveLoadCheatPopup>()!;
        Game.AdvanceUntil(() => !popup.IsBusy);
        Settle();
        return popup;
    }

    /// <summary>
    /// Without an expected text it returns at once; the restore that succeeds needs this, as
    /// Restart does the waiting there.
    /// </summary>
    private void Press(SaveLoadCheatPopup popup, Func<Task> button, string? told = null)
    {
        popup.Try(button);
        if (told != null)
            Game.AdvanceUntil(() => popup.AnswerPlate.ActiveSelf && popup.AnswerText.Text.Contains(told));
    }

    private static string ZipWith(string name)
    {
        using var bytes = new MemoryStream();
        // The inner block closes the entry and then the archive before the bytes are read, because
        // a zip's directory is written on closing.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry(name).Open())
            entry.Write("{}"u8);
        // Latin-1 maps each byte to one character, so the binary content passes through the string
        // unchanged.
        return Encoding.Latin1.GetString(bytes.ToArray());
    }

    private string Answer(HttpServer.Received request)
    {
        if (_reply != null)
            return _reply;
        if (request.Method == "PUT")
            _archives[request.Path] = request.Body;
        // A path ending in a slash is answered with a page of links, one for each stored file
        // name. Other paths get their stored body, and so does an upload, which was stored just
        // above.
        return request.Path.EndsWith('/')
            ? HttpServer.Reply(200, string.Concat(_archives.Keys.Select(path => $"<a href=\"{Path.GetFileName(path)}\">{Path.GetFileName(path)}</a>")))
            : HttpServer.Reply(200, _archives[request.Path]);
    }
}
