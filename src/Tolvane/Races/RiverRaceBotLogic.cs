namespace Tolvane.Races;

/// <summary>Moves the simulated participants of a race. A game brings its own.</summary>
public class RiverRaceBotLogic
{
    public virtual void Initialize(RiverRaceController riverRaceController)
    {
    }

    /// <param name="botNumber">From 1.</param>
    public virtual float GetBotScore(int botNumber) => 100;

    /// <summary>The player has made progress.</summary>
    public virtual void UpdateTimesForBots()
    {
    }

    /// <summary>Seconds after the start of the race.</summary>
    public virtual float GetBotsNextUpdateTime(int botNum, int score) => 0;
}
