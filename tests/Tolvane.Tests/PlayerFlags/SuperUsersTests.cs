/*
 * Checks how a player's cloud document switches super user rights, and how the values for hiding
 * ads are read. The document is a file named after the player's id, laid down before the flags are
 * initialized. Only a JSON true grants the rights; a missing document leaves them as they were.
 */
using Newtonsoft.Json.Linq;
using Tolvane.Data;
using Tolvane.PlayerFlags;
using Tolvane.Players;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.PlayerFlags;

public sealed class SuperUsersTests : IDisposable
{
    private readonly SaveRun _run = new();

    [Theory]
    [InlineData("""{"super_user":true}""", true)]
    [InlineData("""{"super_user":"true"}""", false)]
    [InlineData("{}", false)]
    [InlineData(null, true)]
    public void The_document_decides_and_without_one_nothing_changes(string? document, bool isSuperUser)
    {
        var user = new UserDataHandler();
        _run.Game.Wait(user.Initialize());
        // Where a document is there, the user starts with the opposite of the expected value, so
        // the wait below can end only through a real change.
        user.IsSuperUser = document != """{"super_user":true}""";
        var folder = Directory.CreateDirectory(Path.Combine(DataFolders.Cloud, "documents", "etc")).FullName;
        if (document != null)
            File.WriteAllBytes(Path.Combine(folder, user.GamePlayerId + ".json"), System.Text.Encoding.UTF8.GetBytes(document));

        var flags = new SuperUsers().With(user);
        _run.Game.Wait(flags.Initialize());
        if (document == null)
            _run.Game.Advance(1);
        else
            _run.Game.Wait(() => user.IsSuperUser == isSuperUser);

        Assert.Equal(isSuperUser, user.IsSuperUser);
        Assert.Empty(_run.Game.Reports.Exceptions());
    }

    /// <summary>
    /// Booleans and the texts "1" and "0" count; the number 1 and other texts give null, which is
    /// neither yes nor no.
    /// </summary>
    [Theory]
    [InlineData("\"1\"", true)]
    [InlineData("true", true)]
    [InlineData("\"0\"", false)]
    [InlineData("false", false)]
    [InlineData("1", null)]
    [InlineData("\"yes\"", null)]
    public void Ads_are_switched_by_the_values_that_servers_write(string value, bool? isGranted) =>
        Assert.Equal(isGranted, SuperUsers.ReadNoAds(JToken.Parse(value)));

    public void Dispose() => _run.Dispose();
}
