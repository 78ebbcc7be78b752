/*
 * Plays the home screen and its tabs as a player would, with taps, drags and keys, and checks
 * which screen ends up on top. Input only starts a change, so most tests let the game settle
 * before they look. The settings test also restarts the game in between and compares the toggles
 * before and after.
 */
using System.Numerics;
using Engine.Input;
using Numora.Daily;
using Numora.Duels;
using Numora.Home;
using Numora.Play.Series;
using Numora.Settings;
using Numora.Store;
using Tolvane.Core;
using Tolvane.Preferences;
using Tolvane.Screens;
using Tolvane.UI.Widgets;

namespace Numora.Tests.Screens;

public sealed class HomeTests : RunningGame
{
    /// <summary>
    /// In the order in which swipes pass through them. The tests refer to these by index, so a new
    /// order changes what they expect.
    /// </summary>
    private static readonly Type[] Tabs = [typeof(HomeScreen), typeof(DailyChallengeScreen), typeof(BattleModeScreen), typeof(StorePopup)];

    [Fact]
    public void Taps_lead_through_all_tabs()
    {
        // Each name is paired with its screen in an order unlike that of the row, so that taps
        // also jump over a neighbour. Home comes last because it is on top at the start, and a tap
        // on it would prove nothing then.
        foreach (var (feature, screen) in new[] { "DailyChallengeFeature", "StoreFeature", "BattleModeFeature", "HomeFeature" }.Zip([Tabs[1], Tabs[3], Tabs[2], Tabs[0]]))
        {
            Game.Tap(feature);
            Settle();
            Assert.Equal(screen, ScreenManager.GetTopScreenType());
        }
    }

    [Fact]
    public void A_start_waits_until_its_first_screen_stands()
    {
        var opening = new StoreFeatureHandler().OnLoadAsHomeScreen();
        // The game runs only until the task is done and is not settled afterwards: the screen has
        // to be on top by that moment.
        Game.AdvanceUntil(() => opening.IsCompleted);
        Assert.IsType<StorePopup>(ScreenManager.GetTopScreen());
    }

    [Fact]
    public void Swipes_lead_to_the_neighbour_and_stop_at_the_ends()
    {
        // Four swipes for three steps: the fourth finds no neighbour and must stay on the store.
        // The next line goes on from there, back to home. ToList carries out the swipes once and
        // in order.
        Assert.Equal([Tabs[1], Tabs[2], Tabs[3], Tabs[3]], Enumerable.Range(0, 4).Select(_ => Swipe(-400)).ToList());
        Assert.Equal([Tabs[2], Tabs[1], Tabs[0], Tabs[0]], Enumerable.Range(0, 4).Select(_ => Swipe(400)).ToList());
    }

    [Fact]
    public void A_swipe_that_begins_on_a_button_does_not_press_it()
    {
        var button = Game.Find("Relax Level 1").Rect.WorldCentre;
        // The drag runs level through the button's centre, from 200 to its right to 200 to its
        // left. It must change the tab and leave the level unopened, hence the count of 0.
        Game.Drag(new Vector2(button.X + 200, button.Y), new Vector2(button.X - 200, button.Y), seconds: 0.1);
        Settle();
        Assert.Equal(Tabs[1], ScreenManager.GetTopScreenType());
        Assert.Equal(0, Get<ScreenManager>().GetSessionScreenSeenCount(typeof(ModeGameplayScreen)));
    }

    [Fact]
    public void Two_quick_taps_open_one_level()
    {
        var play = Game.Find("Relax Level 1");
        // Nothing settles between the two taps, so the second arrives while the first is still
        // opening the level.
        Game.Tap(play);
        Game.Tap(play);
        Settle();
        Assert.IsType<ModeGameplayScreen>(ScreenManager.GetTopScreen());
        // Hidden nodes are searched as well, since a second copy of the level might lie unseen
        // below the first.
        Assert.Single(Game.Host.Stage.Root.GetAllInChildren<ModeGameplayScreen>(inactive: true));
        Assert.Equal(1, Get<ScreenManager>().GetSessionScreenSeenCount(typeof(ModeGameplayScreen)));

        Game.Press(Key.Escape);
        Settle();
        Assert.IsType<HomeScreen>(ScreenManager.GetTopScreen());
    }

    [Fact]
    public void The_eye_shows_the_landscape_and_a_tap_brings_the_screen_back()
    {
        Game.Tap("eye");
        Assert.False(Game.IsReachable(Game.Host.Stage.Root.GetInChildren<LevelModeButtonsParent>()!.RelaxBtnText.Node));

        // This tap only brings the screen back. The one after it shows that the buttons can be
        // reached again.
        Game.Tap(new Vector2(100, 400));
        Game.Tap("Relax Level 1");
        Settle();
        Assert.IsType<ModeGameplayScreen>(ScreenManager.GetTopScreen());
    }

    [Fact]
    public void The_screen_is_back_when_the_player_is()
    {
        // The tab is left while the screen is hidden. On the return it must be there without a tap
        // on the landscape.
        Game.Tap("eye");
        Game.Tap("StoreFeature");
        Settle();
        Game.Tap("HomeFeature");
        Settle();
        Game.Tap("Relax Level 1");
        Settle();
        Assert.IsType<ModeGameplayScreen>(ScreenManager.GetTopScreen());
    }

    [Fact]
    public void Every_setting_is_kept_over_a_restart()
    {
        // ToList takes the states now. Read later, they would already be those after the taps.
        var before = OpenSettings().Select(toggle => toggle.CurrentState).ToList();
        Assert.False(Game.Shows("Vibration"), "There is no motor for it.");
        foreach (var toggle in Toggles())
            Game.Tap(toggle.Node);
        // Each toggle was tapped once, so each must have turned to its opposite. The preferences
        // below stand in the same order as in Toggles.
        var changed = before.Select(on => !on).ToList();
        var preferences = Get<CommonPrefsManager>();
        Assert.Equal(changed, [preferences.SfxEnabled, preferences.MusicEnabled, preferences.LargeFontEnabled]);

        Game.Minimise(1);
        Restart(() => BootDependencyEvents.OnRestartGame!("test"));
        Assert.Equal(changed, OpenSettings().Select(toggle => toggle.CurrentState));
    }

    /// <summary>
    /// The popup must be open. It is looked up at each call because the restart leaves the earlier
    /// toggles behind.
    /// </summary>
    private static IReadOnlyList<CommonUiToggle> Toggles()
    {
        var settings = (SettingsPopup)ScreenManager.GetPopupIfOpen(typeof(SettingsPopup))!;
        return [settings.SfxToggle, settings.MusicToggle, settings.LargeFontToggle];
    }

    private IReadOnlyList<CommonUiToggle> OpenSettings()
    {
        Game.Tap("settings");
        Settle();
        return Toggles();
    }

    /// <summary>
    /// A negative way drags to the left and leads to the next tab, a positive one to the tab
    /// before.
    /// </summary>
    private Type? Swipe(float way)
    {
        // Below the calendar, which takes drags for itself.
        var start = new Vector2(590, 420);
        Game.Drag(start, start + new Vector2(way, 0), seconds: 0.1);
        Settle();
        return ScreenManager.GetTopScreenType();
    }
}
