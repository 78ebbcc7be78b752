/*
 * Checks the reward multiplier of the popup that is opened with W2EGatchaPopupData: which factor
 * belongs to which angle, what a watched or unwatched film grants, and when the selector stops
 * reporting changes. The private Open shows the popup and lets the game run until the selector is
 * within one degree of the wanted angle, so that the following tap meets a known field. The ads
 * that the tests switch on and count come from LevelRun.
 */
using Numora.Chapters;
using Numora.Daily.Levels;
using Numora.Play.Series;
using Numora.Store.Multiplier;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Store;

public sealed class MultiplierTests : LevelRun
{
    [Theory]
    [InlineData(2.9f, 3, 1.5f)]
    [InlineData(-2.9f, 3, 1.5f)]
    [InlineData(3, 2, 1.3f)]
    [InlineData(-7.9f, 2, 1.3f)]
    [InlineData(8, 1.5f, 1.2f)]
    public void The_nearer_to_the_middle_the_more(float degrees, float level, float day)
    {
        // One field serves both modes, which only differ in the factor they give it: at 8 degrees
        // the series pays 1.5 and the daily challenge 1.2.
        var field = RewardMultipliers.FieldAt(degrees);
        Assert.Equal((level, day), (RewardMultipliers.Of(ModeGameplayScreen.Series, field), RewardMultipliers.Of(DailyChallengeGameplayScreen.Daily, field)));
    }

    [Fact]
    public void A_film_grants_what_the_sun_shows()
    {
        Ads.HasVideos = true;
        var (coins, progress) = (Coins, Progress);
        var popup = Open(new W2EGatchaPopupData(30, 5, 5, ModeGameplayScreen.Series), degrees: 10);
        Game.Tap("Multiply");
        // The second tap comes while the first is being dealt with and must not start another
        // film, so one video is counted below.
        Game.Tap("Multiply");
        Game.Advance(1);
        Assert.Equal((1.5f, 1), (popup.RewardMultiplier, Ads.Videos));
        // Only what exceeds the plain reward is added here: 5 times 1.5 is 7.5, shown as 7, which
        // is 2 more than 5.
        Assert.Equal((coins + 2, progress + 2), (Coins, Progress));
        Game.Advance(0.5);
        Assert.Equal(("45", "7", "7"), (popup.Amounts.StarCountText.Text, popup.Amounts.CoinCountText.Text, popup.Amounts.WaterCountText.Text));
        Game.Advance(3);
        Assert.False(ScreenManager.IsAnyPopupOpen());
    }

    [Fact]
    public void Without_a_film_the_sun_stays_where_it_is_and_nothing_is_granted()
    {
        (Ads.HasVideos, Ads.IsWatched) = (true, false);
        var coins = Coins;
        var popup = Open(new W2EGatchaPopupData(30, 5, 0, DailyChallengeGameplayScreen.Daily), degrees: 12);
        Game.Tap("Multiply");
        Game.Advance(1);
        Assert.Equal((1, coins, 0), (popup.RewardMultiplier, Coins, popup.Meter.Field));

        Ads.IsWatched = true;
        Game.Tap("Multiply");
        Game.Advance(1);
        // 5 times 1.2 is 6, so one coin is added to the plain 5. The earlier refusal has not used
        // up the chance.
        Assert.Equal((1.2f, coins + 1), (popup.RewardMultiplier, Coins));
    }

    [Fact]
    public void Whoever_thinks_about_it_is_left_in_peace()
    {
        var popup = Open(new W2EGatchaPopupData(30, 5, 5, ModeGameplayScreen.Series), degrees: 10);
        var ticks = 0;
        popup.Meter.FieldChanged = () => ticks++;
        Game.Advance(3);
        Assert.InRange(ticks, 1, 20);
        Game.Advance(3);
        // Six seconds have passed by now. Counting starts again from zero, so a single later
        // change of field fails the test.
        ticks = 0;
        Game.Advance(5);
        Assert.Equal(0, ticks);
    }

    private static int Progress => DependencyProvider.TryGetInstance<ChaptersProgressManager>()!.GetChapterProgress().Progress;

    private W2EGatchaPopup Open(W2EGatchaPopupData data, float degrees)
    {
        var popup = Game.Finish(ScreenManager.OpenPopupAsync<W2EGatchaPopup>(data))!.Screen;
        Game.Advance(1);
        Game.AdvanceUntil(() => MathF.Abs(popup.Meter.RewardSelector.Rect.RotationZ - degrees) < 1);
        return popup;
    }
}
