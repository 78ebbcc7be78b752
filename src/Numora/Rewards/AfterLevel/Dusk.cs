using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Rewards.AfterLevel;

/// <summary>After a dark scene it stays dark until the next one, or the next screen, has come.</summary>
internal sealed class Dusk : Component
{
    /// <summary>It is there before the scene has faded, and goes only with the next one: together they never grow brighter.</summary>
    private const float FallSeconds = ScreenManagerConstants.PopupOutroFadeAnimationDuration / 2;
    private const float LiftSeconds = ScreenManagerConstants.PopupIntroFadeAnimationDuration;

    private bool _wasDark;
    private bool _isDark;
    private float _opacity;
    private Image _layer = null!;

    /// <summary>Over all of the present screen, and below the scenes.</summary>
    public static void Begin()
    {
        var layer = Cards.Dim(ScreenManager.GetTopScreen()!.Container!.Node);
        layer.Node.Add(new Dusk { _layer = layer, _opacity = layer.Alpha });
        (layer.Alpha, layer.RaycastTarget) = (0, false);
    }

    protected override void OnLateUpdate()
    {
        var top = ScreenManager.GetTopScreenOrPopup();
        var isBetween = top is null or { IsClosing: true } || top == ScreenManager.GetTopScreen();
        if (!isBetween)
            _wasDark = top!.BgToReParent?.GetInChildren<DarkLayer>() is { Image.Alpha: > 0 };
        if (_isDark == (isBetween && _wasDark))
            return;

        _isDark = !_isDark;
        Tween.StopAll(_layer);
        if (_isDark)
            Tween.Alpha(_layer, _opacity, FallSeconds);
        else
            Tween.Alpha(_layer, 0, LiftSeconds, Ease.InQuad);
    }
}
