using Tolvane.Data;

namespace Tolvane.Sequences.Actions;

internal sealed class ActionSequencesFileHandler() : FileHandler<ActionSequencesDataObject>("actionSequences.txt")
{
    /// <summary>
    /// What is cut short by the end of the program shall begin anew. The record in memory changes too: a sequence that
    /// runs reads as not started from here on, so its status tells nobody whether it runs.
    /// </summary>
    public override void PreSave()
    {
        foreach (var name in DataModifier.Keys.Where(name => DataModifier[name] == ActionExecutionStatus.IN_PLAY).ToList())
            DataModifier[name] = ActionExecutionStatus.NOT_STARTED;
        base.PreSave();
    }
}
