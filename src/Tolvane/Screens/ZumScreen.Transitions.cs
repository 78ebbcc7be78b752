using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Screens;

/// <summary>
/// How a screen comes and goes. A screen moves and fades in two parts; the groups that fade them are on only while
/// they do. A transition ends the one before it, whose callback then never comes.
/// </summary>
public abstract partial class ZumScreen
{
    private const float SlowRiseDuration = 0.6f;

    private readonly List<Movement> _moves = [];

    private static Vector2 StageSize => GameHost.Require().Stage.Size;

    /// <summary>From here on a screen's content has left the window.</summary>
    private static float WindowReach => StageSize.X + GameHost.Require().Stage.Sides;

    /// <summary>Plays the entry transition and calls back at its end; without one, in the next frame.</summary>
    public virtual void IntroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        StopMoves();
        switch (animationType)
        {
            case ScreenAnimationType.LeftToRight:
                SlideIn(-WindowReach, callback);
                break;
            case ScreenAnimationType.RightToLeft:
                SlideIn(WindowReach, callback);
                break;
            case ScreenAnimationType.FadeScreen:
                Fade(0, 1, ScreenManagerConstants.ScreenIntroAnimationDuration, callback);
                break;
            case ScreenAnimationType.FadePopup:
                FadeInPopup(callback);
                break;
            case ScreenAnimationType.BottomToTopFadeInSlow:
                RiseSlowly(callback);
                break;
            case ScreenAnimationType.FadeAndScalePopup:
                ScaleContent(0, 1, ScreenManagerConstants.PopupIntroFadeAnimationDuration);
                FadeInPopup(callback);
                break;
            default:
                if (callback != null)
                    ThreadDispatcher.RunOnMainThread(callback);
                break;
        }
    }

    /// <summary>Plays the exit transition and calls back at its end; without one, at once.</summary>
    public virtual void OutroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        StopMoves();
        if (!this.Alive() || !Node.Alive() || !Container.Alive())
        {
            callback?.Invoke();
            return;
        }

        switch (animationType)
        {
            case ScreenAnimationType.LeftToRight:
                SlideOut(-WindowReach, callback);
                break;
            case ScreenAnimationType.RightToLeft:
                SlideOut(WindowReach, callback);
                break;
            case ScreenAnimationType.FadeScreen:
                Fade(1, 0, ScreenManagerConstants.ScreenOutroAnimationDuration, callback);
                break;
            case ScreenAnimationType.FadePopup:
                FadeOutPopup(callback);
                break;
            case ScreenAnimationType.FadeAndScalePopup:
                ScaleContent(1, 0, ScreenManagerConstants.PopupIntroFadeAnimationDuration);
                FadeOutPopup(callback);
                break;
            default:
                callback?.Invoke();
                break;
        }
    }

    /// <summary>The contents slide, one after the other. The new background appears in place, over the former one.</summary>
    private void SlideIn(float from, Action? callback)
    {
        FadeGroup(Container?.BgCanvasGroup, 0, 1, ScreenManagerConstants.ScreenIntroAnimationDuration);
        Slide(from, 0, () => EndFade(callback));
    }

    private void SlideOut(float to, Action? callback) => Slide(0, to, callback);

    private void Slide(float from, float to, Action? callback)
    {
        if (ContentToReParent is not { } content || !content.Alive())
        {
            callback?.Invoke();
            return;
        }

        content.Rect.AnchoredPosition = new Vector2(from, 0);
        CallAtEnd(Keep(Tween.AnchoredX(content.Rect, to, ScreenManagerConstants.ScreenIntroAnimationDuration, Ease.InOutQuad)), callback);
    }

    private void FadeInPopup(Action? callback)
    {
        var seconds = ScreenManagerConstants.PopupIntroFadeAnimationDuration;
        FadeBackground(0, 1, seconds);
        Fade(0, 1, seconds, callback);
    }

    private void FadeOutPopup(Action? callback)
    {
        var seconds = ScreenManagerConstants.PopupOutroFadeAnimationDuration;
        FadeBackground(1, 0, seconds);
        Fade(1, 0, seconds, callback);
    }

    private void FadeBackground(float from, float to, float seconds) => FadeGroup(Container?.BgCanvasGroup, from, to, seconds);

    /// <summary>Fades the content; at its end both groups are off and the callback runs.</summary>
    private void Fade(float from, float to, float seconds, Action? callback)
    {
        if (FadeGroup(Container?.ContentCanvasGroup, from, to, seconds) is { } fade)
            CallAtEnd(fade, () => EndFade(callback));
        else
            callback?.Invoke();
    }

    private Movement? FadeGroup(CanvasGroup? group, float from, float to, float seconds)
    {
        if (!group.Alive())
            return null;

        // Where a transition was cut short, the next one goes on from there.
        if (!group.Enabled)
            group.Alpha = from;
        group.Enabled = true;
        return Keep(Tween.Alpha(group, to, seconds));
    }

    private void EndFade(Action? callback)
    {
        Container?.SwitchGroupsOff();
        callback?.Invoke();
    }

    private void RiseSlowly(Action? callback)
    {
        Fade(0, 1, SlowRiseDuration, null);
        if (ContentToReParent is not { } content)
            return;

        content.Rect.AnchoredPosition = new Vector2(0, -StageSize.Y);
        CallAtEnd(Keep(Tween.AnchoredY(content.Rect, 0, SlowRiseDuration)), callback);
    }

    private void ScaleContent(float from, float to, float seconds)
    {
        if (Container?.ContentCanvasGroup.Node.Rect is not { } content)
            return;

        content.Scale = from;
        Keep(Tween.Scale(content, to, seconds));
    }

    private void CallAtEnd(Movement movement, Action? callback)
    {
        if (callback != null)
            movement.OnComplete(callback, this);
    }

    private Movement Keep(Movement movement)
    {
        _moves.Add(movement);
        return movement;
    }

    private void StopMoves()
    {
        foreach (var move in _moves)
            move.Stop();
        _moves.Clear();
    }
}
