using Playtest;
using Tolvane.Screens;

namespace Numora.Tests;

/// <summary>Plays the game by the steps of playtest scripts, over as many starts as it likes.</summary>
/// <param name="folder">For what the steps leave behind.</param>
public abstract class PlayedGame(string folder) : IDisposable
{
    private protected Session Session { get; } = new(Path.Combine(AppContext.BaseDirectory, folder));

    public void Dispose()
    {
        Session.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Do(params string[] steps)
    {
        foreach (var step in steps)
        {
            Verbs.Run(step, Session);
            if (step is "kill" or "restart")
                Session.AwaitStart();
        }
    }

    /// <summary>Closes whatever else opens by itself until that popup comes.</summary>
    protected void AwaitPopup<T>()
    {
        Session.Game.AdvanceUntil(() =>
        {
            if (ScreenManager.GetPopupIfAnyOpen() is { IsClosing: false, IsIntroCompleted: true } other and not T)
                other.Close();
            return ScreenManager.IsPopupOpen(typeof(T));
        });
        Do("wait 1");
    }
}
