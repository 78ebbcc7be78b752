/*
 * Logs a message in cyan and completes within the same call, so nothing waits on it.
 */
using SkiaSharp;
using Tolvane.Common;

namespace Tolvane.Sequences.Velko.Steps;

public sealed class LogVelkoAction : VelkoAction
{
    public required string Message { get; init; }

    protected override void CustomPlayAction()
    {
        Dudodu.Log(Message, SKColors.Cyan);
        MarkAsCompleted();
    }
}
