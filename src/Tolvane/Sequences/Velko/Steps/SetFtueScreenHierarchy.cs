namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Moves the sequence's screen before or behind all others; what opens later covers it again.</summary>
public sealed class SetFtueScreenHierarchy : VelkoAction
{
    public HierarchyType HierarchyType { get; init; }

    protected override void CustomPlayAction()
    {
        if ((Channel as ZumScreenActionChannel)?.CurrentScreen?.Node.Parent is { } holder)
        {
            if (HierarchyType == HierarchyType.SetTopChild)
                holder.SetFirst();
            else
                holder.SetLast();
        }

        MarkAsCompleted();
    }
}

/// <summary>A place among the neighbours.</summary>
public enum HierarchyType
{
    /// <summary>The first one: all others are drawn over it.</summary>
    SetTopChild = 0,

    /// <summary>The last one: in front.</summary>
    SetBottomChild = 1,
}
