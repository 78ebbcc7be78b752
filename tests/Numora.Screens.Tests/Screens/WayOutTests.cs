/*
 * Opens a popup by its type, presses Escape, and checks that the popup has closed and that a
 * recorded track contains the text given beside the type. Settling after the opening and after the
 * key lets each change finish before the next step looks at it.
 */
using Engine.Input;
using Numora.Duels;
using Numora.Duels.Popups;
using Numora.Leaderboard;
using Numora.Popups;
using Numora.Race.Popups;
using Numora.Settings;
using Numora.Trophies;
using Tolvane.Screens;
using Tolvane.Tests;

namespace Numora.Tests.Screens;

public sealed class WayOutTests : RunningGame
{
    [Theory]
    [InlineData(typeof(SettingsPopup), "settings close")]
    [InlineData(typeof(RateUsPopup), "rate_us close")]
    [InlineData(typeof(LeagueTiersPopup), "lb_leagues_popup close")]
    [InlineData(typeof(BadgeTiersPopup), "duels_leagues_popup close")]
    [InlineData(typeof(BattleModeContinuePopup), "duels_continue close")]
    [InlineData(typeof(BattleModeNewSeasonPopup), "duels_start close")]
    [InlineData(typeof(DesertRaceInfoPopup), "tap_to_continue")]
    [InlineData(typeof(CollectionScreen), "back")]
    public void Escape_leaves_a_popup_as_its_button_does(Type popup, string row)
    {
        Game.Finish(ScreenManager.OpenPopupByTypeAsync(popup, new ZumScreenData()));
        Settle();
        // Made after the popup has settled, right before the key press whose tracks are wanted.
        var tracks = new RecordedTracks();
        Game.Press(Key.Escape);
        Settle();
        Assert.False(ScreenManager.IsPopupOpen(popup));
        // Any row that contains the text will do, so other tracks may be told along with it.
        Assert.Contains(tracks.Rows, told => told.Contains(row, StringComparison.Ordinal));
    }
}
