using Engine.Scene;
using Engine.Timing;
using Tolvane.Common;

namespace Numora.Quests;

/// <summary>The end of the day is told just before the new quests are drawn.</summary>
internal static class NewQuests
{
    /// <summary>Sets up anew what shows them, if it is still there by then.</summary>
    public static void Await(EngineObject shown, Action setUp) =>
        SetUpNextFrame(shown, setUp).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);

    private static async Task SetUpNextFrame(EngineObject shown, Action setUp)
    {
        await Delay.Frame();
        if (shown.Alive())
            setUp();
    }
}
