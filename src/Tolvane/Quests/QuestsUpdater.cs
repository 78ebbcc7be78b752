using Tolvane.Core;

namespace Tolvane.Quests;

/// <summary>Where play reports what quests may count. What comes before the quests have started waits for them.</summary>
public static class QuestsUpdater
{
    private static readonly Queue<QuestProgressRequest> PendingRequests = [];

    private static QuestsManager? Manager =>
        DependencyProvider.TryGetInstance<QuestsManager>() is { AreMechanicsInitialized: true } manager ? manager : null;

    public static void UpdateProgress(QuestProgressRequest request)
    {
        if (Manager is { } manager)
            manager.UpdateQuestProgress(request);
        else
            PendingRequests.Enqueue(request);
    }

    public static void ExecutePendingRequest()
    {
        while (Manager is { } manager && PendingRequests.TryDequeue(out var request))
            manager.UpdateQuestProgress(request);
    }

    /// <summary>Drops what still waits for the quests: the run of the game is over.</summary>
    public static void ClearData() => PendingRequests.Clear();
}
