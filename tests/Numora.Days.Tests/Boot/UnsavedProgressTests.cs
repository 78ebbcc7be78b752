/*
 * Blocks saving with a file that stands in the way and checks that the player is warned both
 * during play and before the end. The obstacle is put there before the start or five seconds into
 * play, and it stays until the last message is shown.
 */
using Engine.Hosting;
using Numora.Boot;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Data;

namespace Numora.Tests.Boot;

public sealed class UnsavedProgressTests : GameTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_disk_that_takes_nothing_is_told_in_play_and_before_the_end(bool isFullAtStart)
    {
        var obstacle = Path.Combine(DataFolders.Saves, "incoming");
        Game.SkipFirstSteps();
        if (isFullAtStart)
            SafeFile.WriteAllText(obstacle, "");
        Game.StartNumora();
        if (!isFullAtStart)
        {
            Game.Advance(5);
            SafeFile.WriteAllText(obstacle, "");
        }

        var saving = DependencyProvider.Get<CommonDataHandler>();
        Game.AdvanceUntil(() => saving.IsSavingFailing, 60);
        Game.Advance(1);
        Assert.Contains("Progress isn’t being saved. Is the disk full?", Game.VisibleTexts);
        Game.Quit();

        var told = "";
        UnsavedProgress.TellBeforeEnd(message =>
        {
            // Removing the obstacle inside the callback lets the saving that follows the message
            // succeed, hence the check for false below.
            told = message;
            File.Delete(obstacle);
        });
        Assert.Contains("isn’t saved", told);
        Assert.False(saving.IsSavingFailing);
        Game.Errors.Clear();
    }
}
