using Engine.Scene;
using Numora.Screens.TopBars;
using Tolvane.Core;

namespace Numora.Play.Screens;

/// <summary>What stands above the board: title, coins, and what each kind of play tells of its level.</summary>
internal abstract class BaseUIManager : Component
{
    /// <summary>The second row.</summary>
    public required Node LevelInfo { get; init; }

    public required GamePlayTopHud GamePlayTopHud { get; init; }

    protected SignalBus SignalBus { get; } = DependencyProvider.Get<SignalBus>();

    public virtual void Dispose()
    {
    }
}
