using Engine.Hosting;
using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Sequences.Velko;

/// <summary>Knows the authored sequences and makes a living one for each request.</summary>
public sealed class VelkoSequenceRunner : BaseManager
{
    private readonly Dictionary<string, VelkoSequencer> _velkoSequencersDict = [];
    private VelkoSequenceRunnerConfigAsset? _runnerConfig;

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider)];

    public override Task Initialize()
    {
        _runnerConfig = Needed<AssetProvider>().LoadConfigAssetAsync<VelkoSequenceRunnerConfigAsset>();
        return Task.CompletedTask;
    }

    /// <summary>
    /// To be initialised and played by the caller. The one that plays already under this name, if there is one. Null where
    /// nobody has written it, or where it would point at nothing.
    /// </summary>
    public VelkoSequencer? GetVelkoSequencer(string name)
    {
        if (_runnerConfig?.Configs.FirstOrDefault(config => config.SequencerName == name) is not { } config)
        {
            Dudodu.LogError($"{name} config not found.");
            return null;
        }

        if (_velkoSequencersDict.GetValueOrDefault(name) is { } present && present.Alive())
            return present;

        return config.CanPlay() ? ConstructVelkoSequencer(config) : null;
    }

    public bool IsAnyVelkoSequenceRunning() => _velkoSequencersDict.Values.Any(sequencer => sequencer.IsPlaying);

    public bool IsVelkoSequenceRunning(string name) => _velkoSequencersDict.GetValueOrDefault(name) is { IsPlaying: true };

    private VelkoSequencer ConstructVelkoSequencer(VelkoSequencerConfigAsset config)
    {
        var scene = GameHost.Require().Stage.ActiveScene?.Node ?? throw new InvalidOperationException("There is no scene yet.");
        var sequencer = new Node(config.SequencerName, scene).Add(new VelkoSequencer(config, _runnerConfig!.DebugMode));
        return _velkoSequencersDict[config.SequencerName] = sequencer;
    }
}
