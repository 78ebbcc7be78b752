using Engine.Hosting;

namespace Numora.Tests.Boot;

/// <summary>Nulls where there is something in every sound file, and values that no sum can hold.</summary>
public sealed class DamagedSavesTests() : RunningGame(folder: MakeFolder())
{
    private const string NullsAndLargeValues = """
        {"sn":3,"dn":0,"data":{"Day":{
          "SessionCount":{"tv":{"-2":[9223372036854775807,9223372036854775807],"-1":null}},
          "SessionLength":{"tv":{"-2":[9223372036854775807,9223372036854775807],"-1":null}}}}}
        """;

    [Fact]
    public void The_game_starts_and_has_nothing_to_complain_of() => Assert.True(Game.Shows("Relax Level 1"));

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(Game.DataFolder, recursive: true);
    }

    private static string MakeFolder()
    {
        var folder = Directory.CreateTempSubdirectory("numora-damaged-").FullName;
        SafeFile.WriteAllText(Path.Combine(folder, "saves", "periodicData.dat"), NullsAndLargeValues);
        SafeFile.WriteAllText(Path.Combine(folder, "saves", "refilling_inv.txt"), """{"ro":{"BattleModeTickets":null}}""");
        return folder;
    }
}
