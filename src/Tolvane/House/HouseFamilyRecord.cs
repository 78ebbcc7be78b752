using Engine.Hosting;
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Bridge;
using Tolvane.Common;
using Tolvane.CrossPromotion;
using Tolvane.Data;

namespace Tolvane.House;

/// <summary>The record that the maker's games share on this computer: a file in a folder that belongs to all of them.</summary>
internal sealed class HouseFamilyRecord : ICrossPromotionBridge
{
    /// <summary>No game writes so much; whatever it is, it is not read.</summary>
    private const int LargestFile = 256 * 1024;

    private static string RecordPath => Path.Combine(DataFolders.Family, "games.json");

    public void GettingSharedData() => Answer().FireAndForgetSafeAsync(Dudodu.Instance);

    public void ShareDataBetweenGames(string record) => Guard.Run(() => SafeFile.WriteAllText(RecordPath, record));

    private static async Task Answer()
    {
        await Delay.Frame();
        // As text: whoever reads it on the way would write dates and numbers in his own manner.
        var data = $$"""{"crossPromotionData":{{Read() ?? "null"}}}""";
        NativeCallbackHandler.OnReceiveCallback(
            JsonConvert.SerializeObject(new { controller = nameof(CrossPromotionManager), action = "OnReceiveCrossPromotionData", data }));
    }

    private static string? Read()
    {
        try
        {
            var file = new FileInfo(RecordPath);
            return file is { Exists: true, Length: > 0 and <= LargestFile } ? File.ReadAllText(RecordPath) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }
}
