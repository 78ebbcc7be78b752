/*
 * Turns the unlocked chapter's index into the content it shows, and loads targets, words and
 * downloads for it. Initialize starts two loads side by side: one for the targets, one that
 * registers the words and then fetches chapter data. Neither is awaited, so the manager counts as
 * initialised before they are done.
 */
using Engine.Hosting;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Downloads;

namespace Numora.Chapters;

/// <summary>Knows what the unlocked chapter shows of itself. After the last chapter the journey begins again.</summary>
internal sealed class ChapterController : BaseManager
{
    /// <summary>
    /// The number of chapters with content of their own, 0 to 50. Index 51 shows content 0 again
    /// and index 53 content 2.
    /// </summary>
    public const int MAX_CHAPTERS = 51;

    /// <summary>
    /// Counts the current chapter too: from content 3 it covers 3 to 7.
    /// </summary>
    private const int ChaptersAhead = 5;

    private ChaptersProgressDataAsset? _targets;

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(ChaptersProgressManager), typeof(AddressablesDownloadManager)];

    /// <summary>Null until the words have been read, a little after the start.</summary>
    public ChapterMetaData? CurrentChapterMetaData =>
        GameHost.Require().Content.Get<ChapterMetaData>(ChapterMetaData.KeyOf(GetChapterIndex(Chapters.ChapterIndex)));

    private AssetProvider Assets => Needed<AssetProvider>();

    private ChaptersProgressManager Chapters => Needed<ChaptersProgressManager>();

    public override Task Initialize()
    {
        LoadChaptersProgressData().FireAndForgetSafeAsync(Dudodu.Instance);
        LoadChapterMetaData().FireAndForgetSafeAsync(Dudodu.Instance);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Throws until the targets have arrived, so it cannot be relied on right after Initialize.
    /// </summary>
    public int GetTotalProgress(int chapterIndex) =>
        _targets?.GetTotalProgress(chapterIndex) ?? throw new InvalidOperationException("The chapters' targets are not loaded.");

    /// <summary>Which content a chapter shows.</summary>
    public static int GetChapterIndex(int index) => index < MAX_CHAPTERS ? index : index % MAX_CHAPTERS;

    public async Task LoadChaptersProgressData() =>
        _targets = await Assets.LoadAssetAsync<ChaptersProgressDataAsset>(ChaptersProgressDataAsset.Key);

    public async Task LoadChapterMetaData()
    {
        // If the registration throws, the download check below is not reached.
        await ChapterContent.Register(GameHost.Require().Content);
        await TryDownloadChapterData();
    }

    /// <summary>Fetches what the next chapters still miss on this device.</summary>
    public async Task TryDownloadChapterData()
    {
        var downloads = Needed<AddressablesDownloadManager>();
        var current = GetChapterIndex(Chapters.ChapterIndex);
        // Stops at the last content and does not wrap: from 49 it checks 49 and 50 only.
        for (var index = current; index < Math.Min(MAX_CHAPTERS, current + ChaptersAhead); index++)
        {
            // Must match the label ChapterContent registers with.
            var label = $"ch_{index}";
            if (await downloads.GetDownloadSize(label) > 0)
                downloads.DownloadLabel(new AddressableDownloadableObject(label, null, null)).FireAndForgetSafeAsync(Dudodu.Instance);
        }
    }
}
