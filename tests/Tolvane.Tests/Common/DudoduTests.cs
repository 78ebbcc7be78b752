/*
 * Checks that log entries made before the crash reporter is ready are kept and handed over later,
 * even with many threads writing, and that a reported text carries its caller's stack. The
 * reporter is static, so each test sets its own and clears it at the end.
 */
using Engine.Timing;
using SkiaSharp;
using Tolvane.Common;

namespace Tolvane.Tests.Common;

public sealed class DudoduTests
{
    [Fact]
    public void What_was_logged_early_arrives_lines_first_and_oldest_first()
    {
        var reports = new RecordedReports { IsReady = false };
        Dudodu.CrashReporter = reports;
        // Logged first but expected last: waiting lines go out before waiting errors.
        Dudodu.LogError("broken");
        Dudodu.Log("one");
        Dudodu.Log("two", SKColors.Red);
        Assert.Empty(reports.All());

        reports.IsReady = true;
        Dudodu.ProcessQueue();

        Assert.Equal(["one", "<color=#FF0000>two</color>", "broken"], reports.All());
        Dudodu.CrashReporter = null;
    }

    [Fact]
    public async Task Eight_threads_lose_nothing()
    {
        var reports = new RecordedReports { IsReady = false };
        Dudodu.CrashReporter = reports;
        var writers = Enumerable.Range(0, 8).Select(writer => Workers.Run(() =>
        {
            for (var i = 0; i < 500; i++)
            {
                // The reporter becomes ready midway, so lines are written both before and after
                // the switch.
                if (i == 250)
                    reports.IsReady = true;
                Dudodu.Log($"writer {writer}:{i}");
            }
        }));
        // Otherwise all that follows would run within the last writer.
        await Task.WhenAll(writers);
        await Task.Yield();
        Dudodu.ProcessQueue();

        // Eight writers with 500 lines each make 4000; Distinct keeps a doubled line from hiding a
        // lost one.
        Assert.Equal(4000, reports.All().Where(line => line.StartsWith("writer ")).Distinct().Count());
        Dudodu.CrashReporter = null;
    }

    [Fact]
    public void A_reported_text_carries_the_stack_of_its_caller()
    {
        Exception? reported = null;
        var ready = new ManualResetEventSlim();
        Dudodu.CrashReporter = new Capture(exception =>
        {
            // Stored before the signal, so the waiting test finds the exception set.
            reported = exception;
            ready.Set();
        });

        Dudodu.LogError("lost");

        Assert.True(ready.Wait(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken));
        // The top frame must be this test, not a method of the logger.
        Assert.Contains(nameof(A_reported_text_carries_the_stack_of_its_caller), reported!.StackTrace!.Split('\n')[0]);
        Dudodu.CrashReporter = null;
    }

    private sealed class Capture(Action<Exception> report) : ICrashReporter
    {
        public bool IsReady => true;

        public void Log(string line)
        {
        }

        public void Report(Exception exception) => report(exception);
    }
}
