/*
 * Checks when the preferences manager writes its file and how it reads one that is incomplete.
 * Load creates a manager and waits for Initialize, so a file that is to be read must be written
 * before that call.
 */
using Tolvane.Preferences;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.Preferences;

public sealed class CommonPrefsManagerTests : IDisposable
{
    private readonly SaveRun _run = new();

    [Fact]
    public void The_file_holds_what_was_set_and_nothing_else()
    {
        var prefs = Load();
        var heard = new List<bool>();
        prefs.MusicToggled += heard.Add;

        prefs.MusicEnabled = true;
        prefs.NotificationPermissionStatus = NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_ACCEPTED;
        // Setting properties writes nothing yet; the file appears with the pause.
        Assert.False(File.Exists(SaveRun.PathOf("prefs.txt")));
        _run.Pause();

        Assert.Equal([true], heard);
        Assert.Equal(
            """{"sfx":true,"mus":true,"vib":true,"nps":0,"lf":false,"np":2}""", File.ReadAllText(SaveRun.PathOf("prefs.txt")));
    }

    [Fact]
    public void What_a_file_lacks_keeps_its_first_value()
    {
        // "sfx" is absent and "vib" is null, and both stay true, while "lf" replaces a starting
        // value of false.
        File.WriteAllBytes(SaveRun.PathOf("prefs.txt"), """{"lf":true,"vib":null}"""u8);

        var prefs = Load();

        Assert.Equal((true, true, true), (prefs.LargeFontEnabled, prefs.VibrationEnabled, prefs.SfxEnabled));
    }

    public void Dispose() => _run.Dispose();

    private CommonPrefsManager Load()
    {
        var prefs = new CommonPrefsManager();
        _run.Game.Wait(prefs.Initialize());
        return prefs;
    }
}
