/*
 * Plays the rewards of a solved level as five animations that run side by side, and can cut them
 * short. ShowRewards starts them together and ends when the slowest has finished; each takes its
 * pauses from _skipping, so one skip reaches them all. Coins, stars, pieces and drops go through
 * Pour, which spaces the flights, and Fly, which records each in _flyingRewards. ShowEnd finishes
 * the recorded flights and writes the final ring. ShowBefore has to run first, so that the ring
 * has something to gain.
 */
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Constants;
using Numora.Grants.Flights;
using Numora.Look.Widgets;
using Numora.Quests;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.UI.Widgets;

namespace Numora.LevelComplete;

/// <summary>Coins, stars, pieces, steps of the ladder and drops set out one after the other; the drops fill the ring.</summary>
internal sealed partial class BaseLevelCompleteAnimController
{
    /// <summary>
    /// Caps the flights, not the reward: coins and drops send ten whatever the amount, stars and
    /// pieces one each up to ten.
    /// </summary>
    private const int MostFlights = 10;
    private const float BetweenFlights = 0.1f;

    /// <summary>Drops are not heard, so they may come faster.</summary>
    private const float BetweenDrops = 0.05f;
    private const float QuietSpawn = 0.3f;

    /// <summary>Seconds from the first kind of reward to each of the others.</summary>
    private const float DropsAfter = 0.05f;
    private const float StarsAfter = 0.15f;
    private const float PiecesAfter = 0.25f;

    private const float FlightSeconds = 0.8f;
    private const float LadderSeconds = 1;

    /// <summary>
    /// Flights stay listed after they land, so whoever walks the list has to check that they are
    /// still alive.
    /// </summary>
    private readonly List<FlyCollectRewardParticle> _flyingRewards = [];

    public required Ring Ring { get; init; }

    public required Template<FlyCollectRewardParticle> CoinFlyingRewardParticleTemplate { get; init; }

    public required Template<FlyCollectRewardParticle> ChapterProgressFlyingRewardParticleTemplate { get; init; }

    public required Template<FlyCollectRewardParticle> LeaderboardRewardParticleTemplate { get; init; }

    public required Template<FlyCollectRewardParticle> JigsawRewardParticleTemplate { get; init; }

    /// <summary>A text that rises and fades.</summary>
    public required Template<FeedbackPlayer> VureRivuroRewardAnim { get; init; }

    /// <summary>Where coins, stars and pieces come from.</summary>
    public required Node RewardsAnimStartPoint { get; init; }

    /// <summary>They come out from behind the ring, so that its count stays in sight.</summary>
    public required Node BehindRing { get; init; }

    /// <summary>Above the ring.</summary>
    public required Node ChapProgAnimStartPoint { get; init; }

    public required Node TapToSkip { get; init; }

    private static AudioController Audio => DependencyProvider.Get<AudioController>();

    /// <summary>
    /// Read afresh at each use. The level's gain is already in Progress, so the state before it is
    /// found by subtraction.
    /// </summary>
    private static (int LastGrant, int Progress, int Target) ChapterProgress => Chapters.GetChapterProgress();

    /// <summary>The ring as it was before the level.</summary>
    public void ShowBefore(BaseLevelCompleteScreenData data) => ShowProgress(-data.ChapterProgressCount);

    /// <summary>
    /// A target of zero gives an empty ring instead of a division by zero. Progress past the target
    /// stays at 1, as 23 of 20 does, and negative progress at 0.
    /// </summary>
    private static float ShareOf(int progress, int target) => target <= 0 ? 0 : Math.Clamp(progress / (float)target, 0, 1);

    /// <summary>
    /// The offset is added to the progress: with 14 of 20 and a gain of 5, ShowBefore passes -5 and
    /// the ring reads 9/20. Without an offset it shows the final state.
    /// </summary>
    private void ShowProgress(int offset = 0)
    {
        var (_, progress, target) = ChapterProgress;
        // What goes beyond the target belongs to the next chapter.
        Ring.Count.Text = $"{Math.Min(progress + offset, target)}/{target}";
        Ring.Slider.SetValue(ShareOf(progress + offset, target));
    }

    private async Task ShowRewards()
    {
        await Task.WhenAll(
            FlyCoins(),
            FillRing(),
            FlyTo(_levelCompleteScreen.LeaderBoardButton.Node, LeaderboardRewardParticleTemplate, _data.LbProgressCount, StarsAfter),
            FlyTo(_levelCompleteScreen.JigsawButton.Node, JigsawRewardParticleTemplate, _data.JigsawCount, PiecesAfter),
            ClimbLadder());
    }

    private async Task FlyCoins()
    {
        if (_data.CoinsCount <= 0 || _levelCompleteScreen.TopHud.CurrencyElement is not { } counter)
            return;

        await Pour(CoinFlyingRewardParticleTemplate, RewardsAnimStartPoint, counter.Image?.Node ?? counter.Node, MostFlights);
        // Pour returns one pause after the last coin set out, so the counter starts to tick before
        // the final wait is over.
        DependencyProvider.Get<SignalBus>().Fire(new AnimationCurrencyElementTickerSignal());
        await _skipping.Wait(FlightSeconds);
    }

    /// <summary>"+12" rises over the ladder, as long as there is a rung to climb to.</summary>
    private async Task ClimbLadder()
    {
        // Having no current quest counts as being on top, just as having no progress missing does.
        var isOnTop = VureRivuroDailyQuestMechanic.Current is not { MissingProgress: > 0 };
        if (_data.VureRivuroCount <= 0 || isOnTop || _skipping.IsSkipped || _levelCompleteScreen.VureRivuroButton.Node is not { ActiveInHierarchy: true } target)
            return;

        // On the button itself: its place changes when another feature joins the row.
        var rising = VureRivuroRewardAnim.Create(target);
        rising.Node.GetInChildren<VelkoText>()!.Text = $"+{_data.VureRivuroCount}";
        rising.Completed += () =>
        {
            Shake.Once(target);
            Audio.PlaySound(AudioConstants.CoinSpawnAudioClipName, QuietSpawn);
            rising.Node.Destroy();
        };
        await _skipping.Wait(LadderSeconds);
    }

    private async Task FillRing()
    {
        if (_data.ChapterProgressCount <= 0)
            return;

        await _skipping.Wait(DropsAfter);
        await Pour(ChapterProgressFlyingRewardParticleTemplate, ChapProgAnimStartPoint, Ring.Drop.Node, MostFlights, pause: BetweenDrops);
        // Half a flight only, so the ring starts to fill while the last drops may still be in the
        // air.
        await _skipping.Wait(FlightSeconds / 2);
        // After a skip ShowEnd has already written the final ring; going on would set the count
        // running again from its old value.
        if (_skipping.IsSkipped)
            return;

        Audio.PlaySound(AudioConstants.WaterAddAudioClipName);
        var (_, progress, target) = ChapterProgress;
        // With progress 23, a gain of 5 and a target of 20, the count runs from 18 to 20. Both
        // ends are capped, so it never passes the target.
        var before = progress - _data.ChapterProgressCount;
        var count = Ring.Count.Node.Get<FeedbackPlayer>()!;
        var step = count.Step<CountStep>()!;
        (step.From, step.To, step.Format) = (Math.Min(before, target), Math.Min(progress, target), $"0'/{target}'");
        count.Play();
        Ring.Slider.AnimateToValue(ShareOf(progress, target) - ShareOf(before, target));
        await _skipping.Wait(Ring.Slider.AnimationDuration);
    }

    /// <summary>Nothing flies to a feature that is not there.</summary>
    private async Task FlyTo(Node target, Template<FlyCollectRewardParticle> template, int count, float delay)
    {
        if (target is not { ActiveInHierarchy: true } || count <= 0)
            return;

        // The delay staggers the kinds of reward, which otherwise would all set out at the same
        // moment.
        await _skipping.Wait(delay);
        await Pour(template, RewardsAnimStartPoint, target, Math.Min(count, MostFlights), arrivesAloud: true);
        await _skipping.Wait(FlightSeconds);
    }

    private async Task Pour(
        Template<FlyCollectRewardParticle> template, Node from, Node to, int count, bool arrivesAloud = false, float pause = BetweenFlights)
    {
        // The skip is checked before each launch, so none follows it. Ten flights at the usual
        // pause take about one second.
        for (var i = 0; i < count && !_skipping.IsSkipped; i++)
        {
            Fly(template, from, to, isFirst: i == 0, arrivesAloud);
            await _skipping.Wait(pause);
        }
    }

    /// <summary>The first one to arrive shakes its target.</summary>
    private void Fly(Template<FlyCollectRewardParticle> template, Node from, Node to, bool isFirst, bool arrivesAloud)
    {
        // The starting point decides the layer: what leaves RewardsAnimStartPoint is created under
        // BehindRing, the drops under the screen's content.
        var air = from == RewardsAnimStartPoint ? BehindRing : _contentToReParent;
        var flight = template.Create(air).Initialize(from.Rect.WorldCentre, to.Rect.WorldCentre);
        // Listed before it plays, so that ShowEnd can reach it from its first moment.
        _flyingRewards.Add(flight);
        flight.PlayAnimation(() =>
        {
            if (isFirst)
                Shake.Once(to);
            if (arrivesAloud)
                Audio.PlaySound(AudioConstants.CoinSpawnAudioClipName, QuietSpawn);
        });
    }

    /// <summary>
    /// OnTapToSkipPressed calls this after _skipping.Skip(), so that Pour launches nothing more
    /// while the flights are being finished.
    /// </summary>
    private void ShowEnd()
    {
        // The list is read while the flights end, so nothing that SkipToEnd sets off may add to
        // it: the loop would throw.
        foreach (var flight in _flyingRewards.Where(flight => flight.Alive()))
            flight.SkipToEnd();
        DependencyProvider.Get<SignalBus>().Fire(new AnimationCurrencyElementTickerSignal());
        TryShowVureRivuroPopup();
        _levelCompleteScreen.DailyQuestBox.SetEndState();
        // Stopped before ShowProgress writes the text, or a count still running could overwrite
        // the final number.
        Ring.Count.Node.Get<FeedbackPlayer>()!.Stop();
        ShowProgress();
    }
}
