using Numora.Board;

namespace Numora.Race;

/// <summary>
/// Makes the times at which bots complete their levels, in seconds after the start. The first one sets a steady pace and takes
/// its time for the last level; the second is a little slower; the others follow the first for a while and then fall back.
/// </summary>
/// <param name="target">Levels to the finish.</param>
internal sealed class DesertRaceSchedules(int target)
{
    private const int RelaxPace = 150;
    private const int ExpertPace = 240;
    private const int LastLevel = 300;

    /// <summary>Minutes a level of a follower that has fallen back.</summary>
    private static readonly (int Least, int Below)[] MinutesAfterFollow = [(7, 15), (10, 30)];

    /// <summary>For each follower the share of the race in which it keeps up.</summary>
    private readonly List<float> _botsFollowUptoList = [];

    /// <param name="bots">At least two, at most four.</param>
    public Dictionary<int, List<float>> Make(int bots, LevelMode mode)
    {
        var pace = PaceOf(mode);
        var leader = Enumerable.Range(1, target - 1).Select(level => (float)(pace * level)).ToList();
        leader.Add(leader[^1] + LastLevel);
        var schedules = new Dictionary<int, List<float>> { [0] = leader };
        Redraw(schedules, bots, mode);
        return schedules;
    }

    /// <summary>The leader has caught up: from now on it keeps its pace, and all others are drawn anew.</summary>
    public void Regenerate(Dictionary<int, List<float>> schedules, int bots, LevelMode mode, float elapsed)
    {
        var leader = schedules[0];
        for (var level = 1; level < leader.Count; level++)
            if (elapsed < leader[level])
                leader[level] = leader[level - 1] + PaceOf(mode);
        Redraw(schedules, bots, mode);
    }

    private static int PaceOf(LevelMode mode) => mode == LevelMode.Expert ? ExpertPace : RelaxPace;

    private void Redraw(Dictionary<int, List<float>> schedules, int bots, LevelMode mode)
    {
        var pace = PaceOf(mode) + Random.Shared.Next(10, 180);
        schedules[1] = [.. Enumerable.Range(1, target).Select(level => (float)(pace * level))];
        for (var key = 2; key < bots; key++)
            schedules[key] = MakeFollower(schedules[0], key);
    }

    private List<float> MakeFollower(List<float> leader, int key)
    {
        var follower = key - 2;
        if (follower == _botsFollowUptoList.Count)
            _botsFollowUptoList.Add(Between(0.4f, 0.7f));
        var times = Enumerable.Range(0, (int)(_botsFollowUptoList[follower] * target) + 1)
            .Select(level => leader[Math.Min(key - 1 + level, leader.Count - 1)] + Between(10, 30))
            .ToList();
        var (least, below) = MinutesAfterFollow[follower];
        while (times.Count < target)
            times.Add(times[^1] + 60 * Random.Shared.Next(least, below));
        return times;
    }

    private static float Between(float least, float most) => least + (most - least) * Random.Shared.NextSingle();
}
