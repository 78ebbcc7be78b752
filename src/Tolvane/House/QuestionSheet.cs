using Engine.Motion;
using Engine.Scene;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>Wants a yes or a no; there is no other way out.</summary>
public sealed class QuestionSheet : FadingPopup
{
    private const float SecondsDown = 0.2f;

    private bool _isYes;

    /// <summary>Rises from the lower edge, and goes down there.</summary>
    public Node Sheet { get; set; } = null!;

    public void Yes() => Answer(true);

    public void No() => Answer(false);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        Tween.AnchoredY(Sheet.Rect, -Sheet.Rect.Height / 2, SecondsDown);
        base.OutroAnimation(callback, animationType);
    }

    internal static async Task<bool> Ask()
    {
        var opened = await ScreenManager.OpenPopupAsync<QuestionSheet>()
            ?? throw new InvalidOperationException("There is no screen to ask on.");
        await opened.Screen.AwaitableZumScreenClose();
        return opened.Screen._isYes;
    }

    protected internal override bool GoBack() => true;

    private void Answer(bool isYes)
    {
        if (IsClosing)
            return;

        _isYes = isYes;
        Close();
    }
}
