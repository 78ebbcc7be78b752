using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Screens;

namespace Tolvane.Consent;

/// <summary>Knows what the player has agreed to. Nothing leaves the machine yet, so nothing is asked.</summary>
internal sealed class PrivacyHelper : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(DeviceDetails), typeof(CommonDataHandler), typeof(ScreenManager)];

    /// <summary>The country is known as well as it will be: whether consent is needed can be decided.</summary>
    public void OnLocationSettled()
    {
    }

    /// <summary>Whether the player's data may be used for advertising. Nobody was asked, so it may not.</summary>
    public bool GetConsentStatus() => false;

    /// <param name="action">What the consent form reports.</param>
    /// <param name="jsonData">Its payload.</param>
    public void OnReceiveCallback(string action, string jsonData)
    {
    }
}
