/*
 * Writes a new equation with one number hidden into the title each time the metadata is updated;
 * the body stays as it was.
 */
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>Puts a small riddle into the title.</summary>
internal sealed class RandomEquationScheduleCondition : NotificationScheduleCondition
{
    private const string Gap = "\u2753";

    public override void UpdateMetaData(NotificationDetail detail) => detail.Title = GetTitle(GetRandomEquation());

    /// <summary>Numbers from 0 to 99; a subtraction never goes below 0.</summary>
    internal static (int A, char Operator, int B, int Result) GetRandomEquation()
    {
        if (Random.Shared.Next(2) == 0)
        {
            // Drawing the result first bounds b: a difference of 30 leaves b at 0 to 69, so the
            // first number is at most 99.
            var difference = Random.Shared.Next(100);
            var b = Random.Shared.Next(100 - difference);
            return (difference + b, '-', b, difference);
        }

        // A sum of at least 2 leaves both summands at 1 or more.
        var sum = Random.Shared.Next(2, 100);
        var summand = Random.Shared.Next(1, sum);
        return (sum - summand, '+', summand, sum);
    }

    /// <summary>
    /// Hides the result, the second or the first number, with equal chance.
    /// </summary>
    private static string GetTitle((int A, char Operator, int B, int Result) equation) => Random.Shared.Next(3) switch
    {
        0 => $"{equation.A} {equation.Operator} {equation.B} ={Gap}",
        1 => $"{equation.A} {equation.Operator}{Gap}= {equation.Result}",
        _ => $"{Gap}{equation.Operator} {equation.B} = {equation.Result}",
    };
}
