/*
 * Checks what SaveFolderLock.TryTake answers: a lock for a free folder, null while another holds
 * it, and an exception where the folder cannot be made.
 */
using Tolvane.Data;

namespace Tolvane.Tests.Data;

public sealed class SaveFolderLockTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("numora-").FullName;

    [Fact]
    public void A_second_game_is_told_apart_from_a_folder_that_takes_nothing()
    {
        using (Assert.IsType<SaveFolderLock>(SaveFolderLock.TryTake(_folder)))
            Assert.Null(SaveFolderLock.TryTake(_folder));

        // The first take left a file named "lock", and no folder can be made below a file.
        var underFile = Path.Combine(_folder, "lock", "Numora");
        Assert.Throws<UnauthorizedAccessException>(() => SaveFolderLock.TryTake(underFile));
        Assert.Equal(["lock"], Directory.GetFileSystemEntries(_folder).Select(Path.GetFileName));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
