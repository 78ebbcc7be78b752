namespace Playtest;

/// <summary>A plain text of steps.</summary>
internal static class Script
{
    /// <summary>False where a step failed; the failure is printed with its line, and the rest is left out.</summary>
    public static bool Play(IReadOnlyList<string> lines, Session session)
    {
        for (var number = 1; number <= lines.Count; number++)
        {
            var line = lines[number - 1].Trim();
            if (line.Length == 0 || line.StartsWith('#'))
                continue;

            try
            {
                Console.WriteLine($"{session.Clock} {line}");
                Verbs.Run(line, session);
            }
            catch (Exception exception)
            {
                Console.WriteLine($"line {number} failed: {exception.Message}");
                session.LeaveTraces();
                return false;
            }
        }

        return session.EndsWell();
    }
}
