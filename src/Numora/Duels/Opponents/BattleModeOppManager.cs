namespace Numora.Duels.Opponents;

/// <summary>The other side of a duel. Stopping is harmless at any time, also before the start.</summary>
internal abstract class BattleModeOppManager(BattleModeOpponentData opponentData) : IDisposable
{
    /// <summary>Told how many tiles lie in place.</summary>
    public event Action<int>? OnOpponentMoveMade;

    public event Action? OnOpponentLifeLost;

    public event Action? OnOpponentWin;

    public event Action? OnOpponentLoss;

    public BattleModeOpponentData OpponentData => opponentData;

    public abstract void StartMatch();

    public abstract void StopMatch();

    public void Dispose() => StopMatch();

    protected void TellMove(int moves) => OnOpponentMoveMade?.Invoke(moves);

    protected void TellLifeLost() => OnOpponentLifeLost?.Invoke();

    protected void TellWin() => OnOpponentWin?.Invoke();

    protected void TellLoss() => OnOpponentLoss?.Invoke();
}
