using Tolvane.Boot;

namespace Numora.Boot;

/// <summary>The game's own managers.</summary>
internal sealed class NumoraBootDependenciesBinder : BootDependenciesBinder
{
}
