using Tolvane.Config.Remote;

namespace Numora.Play.Words;

/// <summary>Switches the words before and after a level on.</summary>
internal sealed class PuzzleGratificationRuntimes : BaseRuntime, IKeyedRuntime
{
    public static string Key => "puzzle_gratification_runtimes";
}
