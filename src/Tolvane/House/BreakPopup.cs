/*
 * Shows one message over the game: Take opens the popup with its data, Initialize hands the
 * message to Say, and Take ends when the screen has closed.
 */
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>A breath between two levels, with something to know.</summary>
public sealed class BreakPopup : FadingPopup
{
    public Action<HouseMessage> Say { get; set; } = null!;

    /// <summary>Ends when it has closed.</summary>
    internal static async Task Take(HouseMessage? message)
    {
        // With no message, or no popup opened, this ends at once.
        if (message != null && await ScreenManager.OpenPopupAsync<BreakPopup>(new BreakPopupData(message)) is { } opened)
            await opened.Screen.AwaitableZumScreenClose();
    }

    public override void Initialize(ZumScreenData? data)
    {
        if (data is BreakPopupData known)
            Say(known.Message);
    }
}

public sealed class BreakPopupData(HouseMessage message) : ZumScreenData
{
    public HouseMessage Message { get; } = message;
}
