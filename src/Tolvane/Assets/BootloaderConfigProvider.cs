using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Assets;

/// <summary>The configuration that is there from the first moment of the boot: one asset of each exact type.</summary>
public sealed class BootloaderConfigProvider : Component
{
    private readonly Dictionary<Type, object> _cache = [];

    /// <summary>Set before the component is created.</summary>
    public IReadOnlyList<object> Assets { get; init; } = [];

    /// <summary>Null until the component has been created.</summary>
    public Task? InitializationTask { get; private set; }

    public T? Get<T>()
        where T : class =>
        _cache.GetValueOrDefault(typeof(T)) as T;

    protected override void OnCreated()
    {
        foreach (var asset in Assets)
            if (!_cache.TryAdd(asset.GetType(), asset))
                Dudodu.LogError($"Two boot assets are a {asset.GetType().Name}; the first holds");
        InitializationTask = Task.CompletedTask;
    }
}
