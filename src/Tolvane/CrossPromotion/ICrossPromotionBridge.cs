namespace Tolvane.CrossPromotion;

/// <summary>Keeps the record that the maker's games on this device share.</summary>
internal interface ICrossPromotionBridge
{
    /// <summary>
    /// Asks for the record. The answer comes later through the native callbacks, for
    /// <see cref="CrossPromotionManager.OnReceiveCallback"/>.
    /// </summary>
    void GettingSharedData();

    /// <param name="record">JSON.</param>
    void ShareDataBetweenGames(string record);
}
