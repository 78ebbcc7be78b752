/*
 * Plays the step from the old league to the new one. Prepare comes first: it sets both leagues,
 * shows the old one and switches the node off. Play then fades the section in, turns the badge if
 * the leagues differ, and sets IsOver at the end. Finish can cut this short, because Play passes
 * its movements through Keep, which remembers the running one and completes later ones at once.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;
using Tolvane.Localisation;

namespace Numora.Leaderboard;

/// <summary>Shows the league of the coming week: the badge turns into another one where the player has moved.</summary>
internal sealed class LeagueChange : Component
{
    private const float BeforeChange = 0.7f;
    private const float TurnSeconds = 0.45f;
    private const float GoneScale = 1.7f;

    private Movement? _move;
    private bool _isHurried;

    public required CanvasGroup Section { get; init; }

    public required Node RibbonPlace { get; init; }

    public required Image Badge { get; init; }

    public required VelkoText LeagueName { get; init; }

    public required LeaguePath Path { get; init; }

    public required ParticleEmitter Confetti { get; init; }

    /// <summary>Rays behind all; there are none for who falls.</summary>
    public required Node Rays { get; init; }

    /// <summary>All has been shown.</summary>
    public bool IsOver { get; private set; }

    public int From { get; private set; }

    public int To { get; private set; }

    public void Prepare(int from, int to)
    {
        (From, To) = (from, to);
        Show(from);
        // A higher index is a higher league: from 2 to 3 is a promotion, from 2 to 1 a demotion.
        var (text, kind) = to > from ? ("League Promoted", ButtonKind.Jade)
            : to < from ? ("League Demoted", ButtonKind.Coral)
            : ("League Unchanged", ButtonKind.Lilac);
        Ribbons.Make(RibbonPlace, text, kind, 0);
        // Until Play switches it on again, Finish returns early, so a click while the rankings
        // fade skips nothing.
        Node.SetActive(false);
    }

    public async Task Play(Action told)
    {
        Node.SetActive(true);
        Section.Alpha = 0;
        Rays.SetActive(To >= From);
        await Keep(Tween.Alpha(Section, 1, Theme.Style.Motion.PopupIn));
        // The popup may have gone during the wait, and then its nodes must not be touched.
        if (!this.Alive())
            return;
        if (From != To)
        {
            await Keep(Tween.Wait(this, BeforeChange));
            Celebrate();
            await Turn();
        }
        else
        {
            Celebrate();
        }

        if (!this.Alive())
            return;
        told();
        IsOver = true;
    }

    /// <summary>The player has seen enough: the new league stands there now. The second half of a double click changes nothing.</summary>
    public void Finish()
    {
        if (!Node.ActiveSelf)
            return;

        // Set before the running move is completed, so that moves which Play starts after it end
        // at once too.
        _isHurried = true;
        if (_move is { IsAlive: true } move)
            move.Complete();
    }

    private Movement Keep(Movement move)
    {
        _move = move;
        if (_isHurried)
            move.Complete();
        return move;
    }

    private void Celebrate()
    {
        // Staying and falling share the same sound and light haptic; only a rise has confetti
        // here.
        var isUp = To > From;
        DependencyProvider.Get<AudioController>().PlaySound(
            isUp ? AudioConstants.LeaderboardLeagueUpgradeAudioClipName : AudioConstants.LevelCompleteAudioClipName);
        DependencyProvider.Get<HapticsManager>().PlayHaptic(isUp ? HapticPreset.HeavyImpact : HapticPreset.LightImpact);
        if (isUp)
            Confetti.Play();
    }

    /// <summary>The old badge opens into the new one.</summary>
    private async Task Turn()
    {
        // At share 0.5, alpha is 0.5 and scale 1.35. At the end the old badge is invisible, so the
        // swap below is not seen.
        await Keep(Tween.Run(this, TurnSeconds, share => Fade(1 - share, float.Lerp(1, GoneScale, share)), Theme.Style.Motion.Ease.Out));
        if (!this.Alive())
            return;
        Show(To);
        // Alpha is already full at share 0.5, while the scale is still 1.35 on its way back to 1.
        await Keep(Tween.Run(this, TurnSeconds, share => Fade(Math.Min(1, 2 * share), float.Lerp(GoneScale, 1, share)), Theme.Style.Motion.Ease.Spring));
    }

    private void Fade(float alpha, float scale)
    {
        // An easing that carries share past 1 would make 1 - share negative, so alpha is clamped;
        // scale may overshoot.
        Badge.Alpha = LeagueName.Alpha = Math.Clamp(alpha, 0, 1);
        Badge.Node.Rect.Scale = scale;
    }

    private void Show(int league)
    {
        Badge.Sprite = Theme.Art(LeagueHeader.BadgeOf(league));
        LeagueName.SetText(LeagueHeader.FullNameOf(league));
        Path.Show(league);
    }
}
