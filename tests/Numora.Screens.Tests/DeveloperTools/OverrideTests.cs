/*
 * Tests the popup in which a super user overrides remote values. Override types a value into a row
 * of one entry, saving restarts the game, and only then is the remote configuration read again.
 * Entry opens the popup if it is missing, which is why the tests can go on after a restart.
 */
using Engine.Hosting;
using Playtest;
using Tolvane.Config.Remote;
using Tolvane.DeveloperTools;
using Tolvane.Screens;

namespace Numora.Tests.DeveloperTools;

/// <summary>
/// The player's folder has to be ready before the base constructor starts the game, so a static
/// method makes it in the base call.
/// </summary>
public sealed class OverrideTests() : RunningGame(folder: MakeSuperUser())
{
    private const string Key = "in_app_events";
    private const string List = "SocialEventsToFire";

    private static RuntimeCheatsPopup Popup => GameHost.Require().Stage.FindAnywhere<RuntimeCheatsPopup>()!;

    [Fact]
    public void An_override_holds_from_the_next_start_on_in_the_shape_of_the_entry_until_it_is_reset()
    {
        Override("Variant", "9");
        Override(List, "[\"7\",\"2026-01-01T00:00:00Z\"]");
        Restart(() => Popup.Try(Popup.OnSaveClicked));
        Assert.Equal(9, RemoteConfigManager.GetVariant(Key));
        // The typed list must arrive as a JSON array inside the entry, not as a quoted string.
        Assert.Contains($"\"{List}\":[\"7\",\"2026-01-01T00:00:00Z\"]", Get<RemoteConfigManager>().GetRuntimeValue(Key));

        // The restart has closed the popup, so Entry opens it again here. The reset takes effect
        // with the next save and start, like an override.
        Entry().ResetButton.Click();
        Restart(() => Popup.Try(Popup.OnSaveClicked));
        Assert.NotEqual(9, RemoteConfigManager.GetVariant(Key));
        Assert.False(Entry().HasChanges);
    }

    [Theory]
    [InlineData("Variant", "")]
    [InlineData(List, "[7")]
    public void A_value_that_cannot_be_is_named_and_nothing_is_saved(string row, string value)
    {
        Override(row, value);
        // Saved without waiting for a restart: the answer must begin with the entry and the row at
        // fault, such as "in_app_events: Variant".
        Popup.Try(Popup.OnSaveClicked);
        Game.Advance(5);
        Assert.StartsWith($"{Key}: {row}", Popup.AnswerText.Text);
    }

    public override void Dispose()
    {
        // The folder's path is read while the game still exists, and the folder is deleted after
        // the game has been disposed of and no longer uses it.
        var folder = Game.DataFolder;
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static string MakeSuperUser()
    {
        var folder = Directory.CreateTempSubdirectory("numora-maker-").FullName;
        KnownPlayer.MakeSuperUser(folder);
        return folder;
    }

    private void Override(string row, string value)
    {
        var field = Entry().Node.GetAllInChildren<RuntimeCheatsKeyValue>().First(found => found.Key == row).ValueText;
        field.Edit();
        field.Text = value;
        // Taking the focus away ends the editing, and the entry then counts as changed.
        GameHost.Require().Input.Focus.Clear();
        Assert.True(Entry().HasChanges);
    }

    private RuntimeCheatsPopupElement Entry()
    {
        // An open popup is used again, so several overrides gather in it before one save.
        if (GameHost.Require().Stage.FindAnywhere<RuntimeCheatsPopup>() == null)
            Game.Finish(ScreenManager.OpenPopupByTypeAsync(typeof(RuntimeCheatsPopup), new ZumScreenData()));
        return Popup.ElementParent.GetAllInChildren<RuntimeCheatsPopupElement>()
            .First(element => element.Key == Key);
    }
}
