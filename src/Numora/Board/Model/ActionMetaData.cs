namespace Numora.Board;

/// <summary>
/// Who changed a cell, by what kind of move, and in which step: all updates of one step carry the same
/// <see cref="ActionId"/>, so that a listener can count the step once.
/// </summary>
internal readonly record struct ActionMetaData
{
    private const int FirstActionId = 1;

    private static int _currentActionId = FirstActionId;

    /// <summary>Takes the next action id.</summary>
    public ActionMetaData(ActionSource actionSource, ActionType actionType)
    {
        ActionSource = actionSource;
        ActionType = actionType;
        ActionId = _currentActionId++;
    }

    /// <summary>A check of the whole board: it has id 0, and the ids of moves begin again.</summary>
    public ActionMetaData(ActionSource actionSource)
    {
        ActionSource = actionSource;
        ActionType = ActionType.Initialize;
        _currentActionId = FirstActionId;
    }

    public ActionSource ActionSource { get; }

    public ActionType ActionType { get; }

    public int ActionId { get; }

    public static ActionMetaData GetActionMetaData(ActionSource source, ActionType type) => new(source, type);

    public static ActionMetaData GetActionMetaData(ActionSource source) => new(source);
}
