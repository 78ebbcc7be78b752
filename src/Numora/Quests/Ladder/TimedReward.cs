using Tolvane.Common;
using Tolvane.Timing;

namespace Numora.Quests;

/// <summary>A reward that lasts for a while, also while the game is closed. More of it makes it last longer.</summary>
/// <param name="getEnd">Reads its end from the file, in Unix seconds.</param>
/// <param name="setEnd">Writes it.</param>
internal sealed class TimedReward(Func<long> getEnd, Action<long> setEnd)
{
    /// <summary>More is never given at a time: what ends later was given by a wrong clock.</summary>
    private const long Longest = CommonConstants.SECONDS_IN_DAY;

    public bool IsActive => getEnd() >= CommonUtil.GetCurrentTimestamp() && SavedTime.CanEnd(getEnd(), Longest);

    public void Grant(long minutes)
    {
        var now = CommonUtil.GetCurrentTimestamp();
        setEnd(Math.Min((IsActive ? getEnd() : now) + minutes * 60, now + Longest));
    }
}
