using Tolvane.Common;
using Tolvane.Core;

namespace Numora.Jigsaw;

/// <summary>The pictures of every event in which the player has completed one stay on the device.</summary>
internal static class WonPictures
{
    public static void Keep() => DownloadMissing(DependencyProvider.Get<QivJigsawController>()).FireAndForgetSafeAsync(Dudodu.Instance);

    private static async Task DownloadMissing(QivJigsawController jigsaw)
    {
        foreach (var eventIndex in jigsaw.GetJigsawPuzzlesCompleted().Keys.ToList())
            if (!await jigsaw.IsJigsawEventDownloaded(eventIndex))
                jigsaw.DownloadJigsawEvent(eventIndex).FireAndForgetSafeAsync(Dudodu.Instance);
    }
}
