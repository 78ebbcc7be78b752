using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Tolvane.DeveloperTools;

/// <summary>Base of the makers' popups. They come and go without motion, and say what they did or what was wrong.</summary>
public abstract class DeveloperPopup : ZumScreen
{
    /// <summary>Shown once there is something to say.</summary>
    public Node AnswerPlate { get; set; } = null!;

    public VelkoText AnswerText { get; set; } = null!;

    public void CloseBtn() => Close();

    /// <summary>Does what was pressed. A failure is told, and the popup stays.</summary>
    public void Try(Action tool) => Try(() =>
    {
        tool();
        return Task.CompletedTask;
    });

    /// <inheritdoc cref="Try(Action)"/>
    public void Try(Func<Task> tool) => TryAsync(tool).FireAndForgetSafeAsync(Dudodu.Instance);

    public void Say(string answer)
    {
        if (!AnswerPlate.Alive())
            return;
        AnswerText.Text = answer;
        AnswerPlate.SetActive(true);
    }

    /// <summary>A restart gives up what is not on disk yet, so that comes first.</summary>
    protected static async Task SaveAndRestart(string source)
    {
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
        BootDependencyEvents.OnRestartGame?.Invoke(source);
    }

    private async Task TryAsync(Func<Task> tool)
    {
        AnswerPlate.SetActive(false);
        try
        {
            await tool();
        }
        catch (Exception exception) when (exception is WrongEntryException or HttpRequestException or InvalidDataException)
        {
            Dudodu.Log(exception.Message);
            Say(exception.Message);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            Say($"Failed: {exception.Message}");
        }
    }
}
