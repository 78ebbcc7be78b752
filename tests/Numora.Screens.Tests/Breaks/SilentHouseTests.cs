/*
 * With house messages switched off, no privacy options are required, and asking for consent or for
 * a banner opens no popup and puts no strip on the stage. The level index is set to 30 first, far
 * enough for a strip to be due otherwise.
 */
using Engine.Scene;
using Numora.Board;
using Tolvane.Contracts;
using Tolvane.House;
using Tolvane.Network;
using Tolvane.Screens;

namespace Numora.Tests.Breaks;

/// <summary>"HouseMessages": "off", in a country where the house would ask.</summary>
public sealed class SilentHouseTests : RunningGame
{
    protected override HouseAnswer Films => HouseAnswer.Player;

    protected override ServiceSettings Services => new() { HouseMessages = "off" };

    [Fact]
    public void It_neither_speaks_nor_asks()
    {
        var consent = new HouseConsent();
        Assert.False(consent.IsPrivacyOptionsRequired());
        consent.TryShowPlatformUMP();
        Get<PlayerProgressManager>().SetLevelIndex(30, LevelMode.Relax);
        Get<AdsManager>().ShowBannerAd();
        Game.Advance(1);
        Assert.False(ScreenManager.IsAnyPopupOpen());
        Assert.Null(Game.Host.Stage.Root.GetInChildren<HouseStrip>());
    }
}
