using Tolvane.Config.Remote;

namespace Numora.Play.Words;

/// <summary>Switches the words before and after a level on.</summary>
internal sealed class PuzzleGratificationRuntimes : BaseRuntime
{
    public const string RuntimeKey = "puzzle_gratification_runtimes";
}
