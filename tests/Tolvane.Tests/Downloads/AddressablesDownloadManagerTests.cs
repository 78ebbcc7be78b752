/*
 * Tests label downloads against content that claims to lie elsewhere. RemoteContent wraps the
 * game's real content and changes only the answer about the download size, so a test can choose
 * between nothing missing, some bytes missing and a failed question. Callbacks collect in _told,
 * which is compared as one text.
 */
using System.Reflection;
using Engine.Content;
using Tolvane.Downloads;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.Downloads;

public sealed class AddressablesDownloadManagerTests : IDisposable
{
    private readonly SaveRun _run = new();
    private readonly List<string> _told = [];

    /// <summary>
    /// With 0 bytes missing the request succeeds but records no download. With 100 the label is
    /// recorded and a second request succeeds as well. Null makes the question itself fail.
    /// </summary>
    [Theory]
    [InlineData(0L, "done", false)]
    [InlineData(100L, "done,done too", true)]
    [InlineData(null, "failed", false)]
    public void Who_cannot_tell_what_is_missing_has_not_downloaded_it(long? missingBytes, string told, bool isRecorded)
    {
        _run.Game.Host.Content.Register("ch_7/name", "Lake", "ch_7");
        var downloads = new DownloadManager();
        _run.Game.Wait(downloads.Initialize());
        var labels = new AddressablesDownloadManager(ContentWithout(missingBytes)).With(downloads);

        _run.Game.Finish(labels.DownloadLabel(new("ch_7", Tell("done"), Tell("failed"))));
        // A comparison with null is false, so the failing case skips this too.
        if (missingBytes > 0)
            _run.Game.Finish(labels.DownloadLabel(new("ch_7", Tell("done too"), null)));
        // Callbacks may come after the task has ended, so frames run until the expected number is
        // there.
        _run.Game.Headless.AdvanceUntil(() => _told.Count == told.Split(',').Length);

        Assert.Equal(told, string.Join(',', _told));
        Assert.Equal(isRecorded, labels.IsLabelDownloaded("ch_7"));
    }

    public void Dispose() => _run.Dispose();

    private Action<AddressableDownloadableObject> Tell(string what) => _ => _told.Add(what);

    private IContentSystem ContentWithout(long? missingBytes)
    {
        var content = DispatchProxy.Create<IContentSystem, RemoteContent>();
        ((RemoteContent)content).Real = _run.Game.Host.Content;
        ((RemoteContent)content).MissingBytes = missingBytes;
        return content;
    }

    /// <summary>The game's content, of which some is said to lie elsewhere.</summary>
    public class RemoteContent : DispatchProxy
    {
        internal IContentSystem Real { get; set; } = null!;

        /// <summary>Null where the question fails.</summary>
        internal long? MissingBytes { get; set; }

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            // Other calls go to the real content by reflection.
            if (targetMethod!.Name != nameof(IContentSystem.GetDownloadSize))
                return targetMethod.Invoke(Real, args);
            return MissingBytes is { } bytes ? Task.FromResult(bytes) : Task.FromException<long>(new IOException("offline"));
        }
    }
}
