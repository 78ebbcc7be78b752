/*
 * Checks what an IErrorHandler is told when a task nobody awaits ends, and how polling waits
 * finish. The table pairs finished tasks with both variants of the call, and Handler gathers the
 * messages in one text.
 */
using Tolvane.Common;
using TaskExtensions = Tolvane.Common.TaskExtensions;

namespace Tolvane.Tests.Common;

public sealed class TaskExtensionsTests
{
    /// <summary>
    /// Suppression turns only TaskCanceledException into a log line. Its base class
    /// OperationCanceledException still counts as an error.
    /// </summary>
    public static TheoryData<Task, bool, string> Outcomes => new()
    {
        { Task.CompletedTask, false, "" },
        { Task.FromException(new InvalidOperationException("no")), false, "error no" },
        { Task.FromException(new InvalidOperationException("no")), true, "error no" },
        { Task.FromException(new TaskCanceledException("enough")), false, "error enough" },
        { Task.FromException(new TaskCanceledException("enough")), true, "log enough" },
        { Task.FromException(new OperationCanceledException("stop")), true, "error stop" },
    };

    [Theory]
    [MemberData(nameof(Outcomes))]
    public void Finished_work_reports_before_the_call_returns(Task work, bool suppresses, string expected)
    {
        // Nothing is awaited here, so the handler must have been called by the time the call
        // returns.
        var told = new Handler();
        if (suppresses)
            work.FireAndForgetSafeAsyncSuppressTaskCancellation(told);
        else
            work.FireAndForgetSafeAsync(told);
        Assert.Equal(expected, told.Text);
    }

    [Fact]
    public async Task A_polling_wait_ends_with_the_condition_or_fails_with_the_time_out()
    {
        var looks = 0;
        await TaskExtensions.WaitUntil(() => ++looks == 3, 1);
        Assert.Equal(3, looks);
        // A condition that throws ends this wait without passing the exception on.
        await TaskExtensions.WaitWhile(() => throw new InvalidOperationException(), 1);
        await Assert.ThrowsAsync<TimeoutException>(() => TaskExtensions.WaitUntil(() => false, 1000, 10));
    }

    private sealed class Handler : IErrorHandler
    {
        public string Text { get; private set; } = "";

        /// <summary>
        /// Appending instead of assigning makes a second report show up.
        /// </summary>
        public void HandleError(Exception exception) => Text += $"error {exception.Message}";

        public void HandleLog(string text) => Text += $"log {text}";
    }
}
