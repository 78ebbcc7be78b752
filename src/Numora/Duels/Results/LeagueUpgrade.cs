/*
 * Replaces a league badge by shrinking it, swapping it out of sight and letting it spring back
 * under a flash and stars. The caller has to run Play as a routine, which takes 0.25 + 0.5 + 0.5 =
 * 1.25 seconds.
 */
using System.Collections;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Duels.Widgets;
using Numora.Look;

namespace Numora.Duels.Results;

/// <summary>A flash of light in which the old badge gives way to the next one.</summary>
internal sealed class LeagueUpgrade : Component
{
    private const float OutSeconds = 0.25f;
    private const float InSeconds = 0.5f;
    private const float RestSeconds = 0.5f;

    public required Graphic Flash { get; init; }

    public required ParticleEmitter Stars { get; init; }

    public IEnumerator Play(LeagueBadge badge, BattleModeLeague league)
    {
        var rect = badge.Badge.Node.Rect;
        Tween.Scale(rect, 0, OutSeconds, Ease.InQuad);
        yield return Wait.Seconds(OutSeconds);
        // The badge has shrunk to nothing by now, so the change of picture can't be seen.
        badge.Show(league);
        Flash.Alpha = 0.9f;
        Tween.Alpha(Flash, 0, InSeconds);
        Stars.Play();
        Tween.Scale(rect, 1, InSeconds, Theme.Style.Motion.Ease.Spring);
        // Waits past the tweens, so the caller goes on after the new badge has had a moment.
        yield return Wait.Seconds(InSeconds + RestSeconds);
    }
}
