using System.Globalization;

namespace Tolvane.DeveloperTools;

/// <summary>Reads what was typed into a tool. A wrong entry ends the tool before it has changed anything.</summary>
public static class Entry
{
    /// <exception cref="WrongEntryException">It is none, or lies outside the range.</exception>
    public static int WholeNumber(string text, string name, int least = int.MinValue, int most = int.MaxValue)
    {
        if (string.IsNullOrWhiteSpace(text))
            throw new WrongEntryException($"{name}: enter a number first.");
        if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            throw new WrongEntryException($"{name}: \"{text}\" is not a whole number.");
        if (number < least || number > most)
            throw new WrongEntryException(most == int.MaxValue ? $"{name}: must be at least {least}." : $"{name}: must be between {least} and {most}.");
        return number;
    }
}

/// <summary>The message is for the person at the panel.</summary>
public sealed class WrongEntryException(string message) : Exception(message);
