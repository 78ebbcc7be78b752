using Tolvane.Data;

namespace Tolvane.Jigsaw;

/// <summary>The save file of the jigsaw. A game with more to remember gives a larger record.</summary>
public class JigsawFileHandler : FileHandler
{
    public override string FileName => "jigsaw_data.txt";

    public override DataObject DataObj => JigsawDataObject;

    /// <summary>To be changed with <see cref="Change"/>, or the change is not saved.</summary>
    public JigsawDataObject JigsawDataObject => (JigsawDataObject)(Data ??= Create());

    public void Change(Action<JigsawDataObject> change)
    {
        change(JigsawDataObject);
        JigsawDataObject.DirtyBit = true;
    }

    protected virtual JigsawDataObject Create() => new();
}
