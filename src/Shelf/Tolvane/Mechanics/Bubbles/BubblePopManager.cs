using Tolvane.Assets;
using Tolvane.Core;

namespace Tolvane.Mechanics.Bubbles;

/// <summary>Owns the bubbles, with what they remember and what they go by.</summary>
public sealed class BubblePopManager : IDisposable
{
    private readonly List<IBubble> _bubbles = [];

    public BubblePopFileHandler FileHandler { get; } = new();

    /// <summary>Null where nobody has written one.</summary>
    public BubblePopConfigAsset? Config { get; private set; }

    public async Task Construct()
    {
        await FileHandler.AsyncLoadDataAndRegisterHandler();
        Config = DependencyProvider.Get<AssetProvider>().LoadConfigAssetAsync<BubblePopConfigAsset>();
    }

    public void InitializeNewBubble(IBubble bubble)
    {
        _bubbles.Add(bubble);
        bubble.Initialize();
    }

    public void Dispose()
    {
        FileHandler.Dispose();
        _bubbles.ForEach(bubble => bubble.Dispose());
    }
}
