/*
 * Runs the DownloadManager against a local HttpServer and checks sharing, caching, file names and
 * pictures. A request carries Done and Failed, which write a line into _told; Download sends one
 * request and waits for its line. Tests compare those lines with the requests the server saw,
 * which shows whether a success came from the network or from the disk. Callbacks arrive while
 * SaveRun's game is driven by Wait, so a test has to wait through it.
 */
using System.Numerics;
using System.Text;
using SkiaSharp;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Tests.Data;
using Tolvane.Tests.Network;

namespace Tolvane.Tests.Downloads;

public sealed class DownloadManagerTests : IDisposable
{
    private readonly SaveRun _run = new();
    private readonly DownloadManager _downloads = new();
    private readonly List<string> _told = [];

    public DownloadManagerTests()
    {
        ThreadDispatcher.TryCreateInstance();
        _run.Game.Wait(_downloads.Initialize());
    }

    [Fact]
    public void Twenty_go_at_once_and_requests_for_one_address_share_a_transfer()
    {
        var gate = new TaskCompletionSource();
        // The gate holds back the replies, so transfers pile up and the limit can be counted.
        // Address /7 fails on purpose.
        using var server = new HttpServer(request => HttpServer.Reply(request.Path == "/7" ? 500 : 200, request.Path)) { Gate = gate.Task };

        for (var i = 0; i < 25; i++)
            _downloads.DownloadObject(Request($"{server.Url}/{i}", $"folder/{i}.txt"));
        // This request has the same address and the same two callbacks as number 1, so it adds no
        // line to _told.
        _downloads.DownloadObject(Request($"{server.Url}/1", "same callbacks.txt"));
        // Another callback on a shared transfer is called, but with the first request's object,
        // hence "joined folder/1.txt".
        _downloads.DownloadObject(new DownloadableObject("joined.txt", $"{server.Url}/1", first => _told.Add($"joined {first.SavedFileName}"), null, false));
        _run.Game.Wait(() => server.Requests.Count == 20);
        gate.SetResult();
        // There are 25 lines for the addresses and one for the joined callback, from 27 requests
        // and 25 transfers.
        _run.Game.Wait(() => _told.Count == 26);

        Assert.Equal(25, server.Requests.Count);
        Assert.Equal(["done folder/1.txt", "joined folder/1.txt"], _told.Where(line => line.EndsWith("/1.txt")));
        Assert.Contains("failed folder/7.txt", _told);
        Assert.Equal("/24", _downloads.GetDownloadedJson("folder/24.txt"));
        Assert.Equal((true, false), (_downloads.IsObjectDownloaded($"{server.Url}/1"), _downloads.IsObjectDownloaded($"{server.Url}/7")));
    }

    [Fact]
    public void Unchanged_files_are_not_fetched_again_unless_they_are_gone()
    {
        using var server = new HttpServer(request => request.Headers.ContainsKey("If-None-Match")
            ? HttpServer.Reply(304)
            : HttpServer.Reply(200, "text", "ETag: \"v1\"\r\n"));

        Assert.Equal("done file.txt", Download(Request(server.Url, "file.txt", useEtag: true)));
        Assert.Equal("done file.txt", Download(Request(server.Url, "file.txt", useEtag: true)));
        // Without the file a 304 would leave nothing to read, so the next request must go out
        // without the tag.
        File.Delete(Path.Combine(DataFolders.Cache, "downloadedFiles", "file.txt"));
        Assert.Equal("done file.txt", Download(Request(server.Url, "file.txt", useEtag: true)));
        Assert.Equal("done file.txt", Download(Request(server.Url, "file.txt")));

        // Four downloads made three requests: the last did not ask for a tag check and was served
        // from disk.
        Assert.Equal([false, true, false], server.Requests.Select(request => request.Headers.ContainsKey("If-None-Match")));
        Assert.Equal("text", _downloads.GetDownloadedJson("file.txt"));
    }

    [Theory]
    [InlineData("../escape.txt")]
    [InlineData("/tmp/numora-escape.txt")]
    [InlineData("")]
    public void A_file_name_cannot_lead_out_of_the_folder(string name)
    {
        using var server = new HttpServer(_ => HttpServer.Reply(200, "text"));

        Assert.Equal($"failed {name}", Download(Request(server.Url, name)));

        Assert.Null(_downloads.GetDownloadedJson(name));
        // Bad names must be refused before anything is sent.
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void A_picture_is_stored_as_png_and_what_is_none_fails()
    {
        using var bitmap = new SKBitmap(3, 2);
        // Latin1 gives each byte value one character, so the picture's bytes fit into the text
        // that Reply takes.
        var jpeg = Encoding.Latin1.GetString(bitmap.Encode(SKEncodedImageFormat.Jpeg, 90).ToArray());
        using var server = new HttpServer(request => HttpServer.Reply(200, request.Path == "/flag" ? jpeg : "no picture"));

        var flag = new DownloadableTexture("flag.png", $"{server.Url}/flag", Done, Failed);
        Assert.Equal("done flag.png", Download(flag));
        Assert.Equal("failed text.png", Download(new DownloadableTexture("text.png", $"{server.Url}/text", Done, Failed)));

        Assert.Equal(new Vector2(3, 2), flag.Texture!.Size);
        // The server sent a JPEG, so a PNG signature proves that the picture was converted before
        // it was stored.
        Assert.StartsWith("\x89PNG", Encoding.Latin1.GetString(File.ReadAllBytes(Path.Combine(DataFolders.Cache, "downloadedFiles", "flag.png"))));
    }

    /// <summary>
    /// The limit of 2048 is inclusive. At one pixel wide the picture has a small area, so it is the
    /// side that counts.
    /// </summary>
    [Theory]
    [InlineData(2048, true)]
    [InlineData(2049, false)]
    public void A_picture_larger_than_anything_that_is_shown_is_refused(int side, bool isTaken)
    {
        using var bitmap = new SKBitmap(1, side);
        var png = Encoding.Latin1.GetString(bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        using var server = new HttpServer(_ => HttpServer.Reply(200, png));

        Assert.Equal($"{(isTaken ? "done" : "failed")} large.png", Download(new DownloadableTexture("large.png", server.Url, Done, Failed)));
    }

    /// <summary>
    /// Fixed expectations pin the hash, because records stored under a number are found only while
    /// the same address gives it.
    /// </summary>
    [Theory]
    [InlineData("", 371857150)]
    [InlineData("abc", 1099313834)]
    public void Addresses_are_recorded_under_the_numbers_of_earlier_versions(string url, int hash) => Assert.Equal(hash, StableHash.Of(url));

    public void Dispose() => _run.Dispose();

    private DownloadableObject Request(string url, string name, bool useEtag = false) => new(name, url, Done, Failed, useEtag);

    private void Done(DownloadableObject request) => _told.Add($"done {request.SavedFileName}");

    private void Failed(DownloadableObject request) => _told.Add($"failed {request.SavedFileName}");

    private string Download(DownloadableObject request)
    {
        // Lines of earlier downloads go first; Single then fails if one request reports twice.
        _told.Clear();
        _downloads.DownloadObject(request);
        _run.Game.Wait(() => _told.Count > 0);
        return _told.Single();
    }
}
