using Newtonsoft.Json;
using Numora.Constants;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Preferences;

namespace Numora.Board;

/// <summary>Text sizes of the board as shares of a cell. The player may want a large font, where it is offered.</summary>
internal sealed class CellFontSizeManager : BaseManager
{
    private readonly CommonPrefsManager _commonPrefsManager = DependencyProvider.Get<CommonPrefsManager>();
    private readonly FontRuntime _fontRuntime =
        DependencyProvider.TryGetInstance<RemoteConfigManager>()?.GetRemoteConfigData<FontRuntime>() ?? new FontRuntime();

    /// <summary>The large font is offered.</summary>
    public bool IsExperimentEnabled => _fontRuntime.FontStatus == 1;

    /// <summary>The share of a cell that its text takes; the common one where nobody knows what the player wants.</summary>
    public static float ShareOf(CellFontSizeType type, CellFontSizeManager? fonts) =>
        fonts?.GetCellFontSizeMultiplier(type) ?? GetDefaultMultiplier(type);

    public static float GetDefaultMultiplier(CellFontSizeType type) => type switch
    {
        CellFontSizeType.InputCell or CellFontSizeType.FixedCellDefault => 0.62f,
        CellFontSizeType.ResultCell => 0.5f,
        CellFontSizeType.FixedCellUnderscore => 0.54f,
        CellFontSizeType.FixedCellAsterisk => 0.458f,
        CellFontSizeType.CharacterDiff => 0,
        _ => 0.6f,
    };

    public static float GetLargeFontMultiplier(CellFontSizeType type) => type switch
    {
        CellFontSizeType.InputCell or CellFontSizeType.FixedCellDefault => 0.77f,
        CellFontSizeType.ResultCell => 0.6f,
        CellFontSizeType.FixedCellUnderscore => 0.72f,
        CellFontSizeType.FixedCellAsterisk => 0.54f,
        CellFontSizeType.CharacterDiff => -7,
        _ => 0.75f,
    };

    public bool IsLargeFontEnabled() => IsExperimentEnabled && _commonPrefsManager.LargeFontEnabled;

    public float GetCellFontSizeMultiplier(CellFontSizeType type) =>
        IsLargeFontEnabled() ? GetLargeFontMultiplier(type) : GetDefaultMultiplier(type);

    /// <summary>Canvas units.</summary>
    public float GetMaxCellSize() => IsLargeFontEnabled() ? BoardLayout.MaxCellLarge : BoardLayout.MaxCell;
}

/// <summary>Whether the large font is offered, from the remote configuration.</summary>
internal sealed class FontRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => GameConstants.FONT_RUNTIME;

    [JsonProperty("FontStatus")] public int FontStatus { get; set; } = 1;
}
