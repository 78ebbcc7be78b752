namespace Tolvane.Sequences.Actions;

/// <summary>
/// What authored texts may ask the game, under names such as "Player.HasSeenTutorial". Only what was added here can be
/// named: a text never reaches any other code.
/// </summary>
public sealed class AuthoredNames
{
    private readonly Dictionary<string, Func<bool>> _conditions = [];
    private readonly Dictionary<string, Func<float>> _durations = [];

    public void AddCondition(string name, Func<bool> condition) => _conditions.Add(name, condition);

    /// <param name="name">As authored.</param>
    /// <param name="seconds">Asked each time.</param>
    public void AddDuration(string name, Func<float> seconds) => _durations.Add(name, seconds);

    /// <param name="requirement">Empty always holds; with a leading "!" the condition must not hold.</param>
    /// <exception cref="KeyNotFoundException">Nobody has added the name.</exception>
    public bool Holds(string requirement)
    {
        var text = requirement.Trim();
        return text.Length == 0 || Find(_conditions, text.Replace("!", ""))() != text.StartsWith('!');
    }

    /// <exception cref="KeyNotFoundException">Nobody has added the name.</exception>
    public float GetSeconds(string name) => Find(_durations, name.Trim())();

    private static T Find<T>(Dictionary<string, T> known, string name) =>
        known.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"No authored text may ask for '{name}'.");
}
