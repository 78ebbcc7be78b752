using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>Wants a yes or a no; there is no other way out.</summary>
public sealed class QuestionSheet : SheetPopup
{
    private bool _isYes;
    private Action<bool>? _answered;

    public void Yes() => Answer(true);

    public void No() => Answer(false);

    /// <summary>Ends when the sheet has gone.</summary>
    /// <param name="answered">Told at the click.</param>
    internal static async Task<bool> Ask(Action<bool> answered)
    {
        var opened = await ScreenManager.OpenPopupAsync<QuestionSheet>()
            ?? throw new InvalidOperationException("There is no screen to ask on.");
        opened.Screen._answered = answered;
        await opened.Screen.AwaitableZumScreenClose();
        return opened.Screen._isYes;
    }

    protected internal override bool GoBack() => true;

    private void Answer(bool isYes)
    {
        if (IsClosing)
            return;

        _isYes = isYes;
        _answered?.Invoke(isYes);
        Close();
    }
}
