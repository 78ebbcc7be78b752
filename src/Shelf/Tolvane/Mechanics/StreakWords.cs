using Tolvane.Localisation;

namespace Tolvane.Mechanics;

internal static class StreakWords
{
    /// <param name="wins">Missing for the next reward; 0 or less where there is none.</param>
    public static string UntilNextReward(int wins) => wins switch
    {
        <= 0 => LocalizationManager.Localize("Max streak reached!"),
        1 => LocalizationManager.Localize("1 win until next reward!"),
        _ => LocalizationManager.Localize("{0} wins until next reward!").Replace("{0}", $"{wins}", StringComparison.Ordinal),
    };
}
