using Engine.Scene;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Tolvane.House;

/// <summary>A breath between two levels, with something to know.</summary>
public sealed class BreakPopup : FadingPopup
{
    private const int Seconds = 3;

    public Action<HouseMessage> Say { get; set; } = null!;

    public VelkoButton ContinueButton { get; set; } = null!;

    public VelkoText ContinueText { get; set; } = null!;

    /// <summary>Ends when it has closed.</summary>
    internal static async Task Take(HouseMessage? message)
    {
        if (message != null && await ScreenManager.OpenPopupAsync<BreakPopup>(new BreakPopupData(message)) is { } opened)
            await opened.Screen.AwaitableZumScreenClose();
    }

    public override void Initialize(ZumScreenData? data)
    {
        if (data is BreakPopupData known)
            Say(known.Message);
        Count().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    private async Task Count()
    {
        ContinueButton.Interactable = ContinueText.ShouldLocalise = false;
        for (var left = Seconds; left > 0 && this.Alive(); left--)
        {
            ContinueText.Text = $"{left}";
            await Delay.Real(1);
        }

        if (!this.Alive())
            return;

        ContinueButton.Interactable = ContinueText.ShouldLocalise = true;
        ContinueText.SetText("Continue");
    }
}

public sealed class BreakPopupData(HouseMessage message) : ZumScreenData
{
    public HouseMessage Message { get; } = message;
}
