using Numora.Board;
using Numora.Chapters;
using Numora.Look.Widgets;
using Tolvane.Core;

namespace Numora.Boot;

/// <summary>Painting a landscape takes as long as half of the start: it begins as soon as it is known where the player will be.</summary>
internal sealed class FirstLandscape : BaseManager
{
    private PlayerProgressManager? _player;

    public override List<Type> Dependencies { get; } = [typeof(PlayerProgressManager), typeof(ChaptersProgressManager)];

    public override void SetDependencies(Dictionary<Type, IManager> dependencies) => _player = dependencies.Get<PlayerProgressManager>();

    public override Task Initialize()
    {
        if (_player!.GetFtueSeenStatus())
            Backdrop.PaintAhead(ChaptersProgressManager.ShownIndex);
        else
            Backdrop.PaintAhead(0, soft: true);
        return Task.CompletedTask;
    }
}
