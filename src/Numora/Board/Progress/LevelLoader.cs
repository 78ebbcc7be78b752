using Numora.Constants;
using Tolvane.Assets;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>Has the catalogues in memory before a level screen asks for one, and the levels to come read once.</summary>
internal sealed class LevelLoader : BaseManager
{
    private readonly PlayerProgressManager _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();
    private LevelCatalogue? _relaxLevelCatalogue;
    private LevelCatalogue? _expertLevelCatalogue;
    private LevelCatalogue? _dcLevelCatalogue;

    /// <exception cref="InvalidDataException">A catalogue is missing: there is nothing to play.</exception>
    public override async Task Initialize()
    {
        _relaxLevelCatalogue = await Load(GameConstants.RELAX_CATALOGUE);
        _expertLevelCatalogue = await Load(GameConstants.EXPERT_CATALOGUE);
        _dcLevelCatalogue = await Load(GameConstants.DAILY_CHALLENGE_CATALOGUE);
    }

    /// <summary>Warms the current levels of both series.</summary>
    public void LoadLevels()
    {
        Warm(_relaxLevelCatalogue, _playerProgressManager.GetCurrentLevelIndex(LevelMode.Relax));
        Warm(_expertLevelCatalogue, _playerProgressManager.GetCurrentLevelIndex(LevelMode.Expert));
    }

    /// <param name="date">Day of the month, from 0.</param>
    public void LoadDcLevel(int date) => Warm(_dcLevelCatalogue, date);

    private static void Warm(LevelCatalogue? catalogue, int index)
    {
        if (catalogue is { Count: > 0 })
            catalogue.Load(index % catalogue.Count);
    }

    private static async Task<LevelCatalogue> Load(string key)
    {
        return await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<LevelCatalogue>(key)
            ?? throw new InvalidDataException($"The levels of {key} cannot be loaded.");
    }
}
