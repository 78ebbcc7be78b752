/*
 * Puts the save files on the archive server under a name, lists the archives there and restores
 * the selected one. All three operations run through OneAtATime, which refuses a new one while
 * another is awaited. Failures leave as exceptions, for a surrounding Try to show.
 */
using System.Globalization;
using Engine.Widgets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.UI.Widgets;

namespace Tolvane.DeveloperTools;

/// <summary>Keeps the present saved game on a server, and brings one from there.</summary>
public sealed class SaveLoadCheatPopup : DeveloperPopup
{
    /// <summary>The server has not answered yet.</summary>
    public bool IsBusy { get; private set; }

    public InputField NameInputField { get; set; } = null!;

    public Dropdown SavedArchivesDropdown { get; set; } = null!;

    public override void Initialize(ZumScreenData? data) => Try(OnRefreshBtnClick);

    public Task OnRefreshBtnClick() => OneAtATime(Refresh);

    public Task OnSaveBtnClick() => OneAtATime(async () =>
    {
        // An empty field gives the current timestamp as the name. Blanks alone pass the length
        // test but trim to nothing, and then a name beginning with "Archive_" is made from the
        // clock.
        var name = NameInputField.Text is { Length: > 0 } typed ? typed.Trim() : CommonUtil.GetCurrentTimestamp().ToString(CultureInfo.InvariantCulture);
        if (name.Length == 0)
            name = CommonUtil.GetCurrentTimeDateTime().ToString("'Archive_'yyyyMMdd_HHmmss", CultureInfo.InvariantCulture);
        await FileArchiver.ArchiveFiles(name);
        // Refresh is called directly, since OnRefreshBtnClick would find IsBusy set and throw.
        await Refresh();
        Say($"Saved as {name}.");
    });

    public Task OnRestoreBtnClick() => OneAtATime(async () =>
    {
        if (SavedArchivesDropdown.Options.Count == 0)
            throw new WrongEntryException("There is no archive to restore.");
        await FileArchiver.RestoreArchiveFromServer(SavedArchivesDropdown.Options[SavedArchivesDropdown.Value]);
        // SaveAndRestart would first have the running game save, but the restored files are to be
        // loaded as they are.
        BootDependencyEvents.OnRestartGame?.Invoke("data_restore");
    });

    private async Task Refresh()
    {
        // Emptied first, so that after a failed listing no old names can be chosen.
        SavedArchivesDropdown.Options = [];
        SavedArchivesDropdown.Options = await FileArchiver.GetServerArchives();
    }

    private async Task OneAtATime(Func<Task> work)
    {
        // This test stands outside the try; inside it, the finally of a refused call would clear
        // the flag of the one still running.
        if (IsBusy)
            throw new WrongEntryException("The server has not answered yet.");
        IsBusy = true;
        try
        {
            await work();
        }
        finally
        {
            IsBusy = false;
        }
    }
}
