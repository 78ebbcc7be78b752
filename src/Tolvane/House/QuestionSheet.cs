using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>Wants a yes or a no; there is no other way out.</summary>
public sealed class QuestionSheet : SheetPopup
{
    private bool _isYes;

    public void Yes() => Answer(true);

    public void No() => Answer(false);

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
