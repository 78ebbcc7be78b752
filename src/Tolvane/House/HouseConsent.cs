using Engine.Hosting;
using Newtonsoft.Json;
using Tolvane.Bridge;
using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Data;

namespace Tolvane.House;

/// <summary>
/// Asks players in Europe, once, whether the house may choose its messages for them. The answer is kept beside the saved
/// games, not among them: it belongs to this computer.
/// </summary>
public sealed class HouseConsent : IConsentBridge
{
    private static string AnswerPath => Path.Combine(DataFolders.Answers, "messages");

    /// <summary>Null where nobody has answered yet, or the answer cannot be understood any more.</summary>
    private static bool? Known => File.Exists(AnswerPath) && bool.TryParse(File.ReadAllText(AnswerPath), out var isAllowed) ? isAllowed : null;

    private static bool IsInEurope =>
        Continents.Of(CommonUtil.GetCountryCodeFromNative()) == CommonConstants.EUROPE_CONTINENT_CODE;

    public void TryShowPlatformUMP()
    {
        var asks = IsInEurope && Known == null && !HouseAds.IsOff;
        Tell("UpdateShowingUMP", new { ShowingUMP = asks });
        if (asks)
            Ask().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public bool GetCanRequestAds() => Known != false;

    public int GetCMPConsentStatus() => (int)(Known != null ? UMPConsentStatus.OBTAINED
        : IsInEurope && !HouseAds.IsOff ? UMPConsentStatus.REQUIRED : UMPConsentStatus.NOT_REQUIRED);

    public bool IsPrivacyOptionsRequired() => Known != null && !HouseAds.IsOff;

    public void ShowPrivacySettingsOption() => Ask().FireAndForgetSafeAsync(Dudodu.Instance);

    private static async Task Ask()
    {
        try
        {
            TellAnswer(UMPConsentStatus.OBTAINED, await QuestionSheet.Ask(Keep));
        }
        catch
        {
            // The start of the game waits for the answer. The next one asks again.
            TellAnswer(UMPConsentStatus.REQUIRED, isAllowed: false);
            throw;
        }
    }

    private static void Keep(bool isAllowed) => Guard.Run(() => SafeFile.WriteAllText(AnswerPath, $"{isAllowed}"));

    private static void TellAnswer(UMPConsentStatus status, bool isAllowed) =>
        Tell("UpdateConsentSettings", new { ConsentStatus = (int)status, CanRequestAds = isAllowed });

    private static void Tell(string action, object data) =>
        NativeCallbackHandler.OnReceiveCallback(JsonConvert.SerializeObject(new { controller = nameof(PrivacyHelper), action, data }));
}
