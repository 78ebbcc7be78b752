/*
 * Gives typed access to the saved jigsaw record: Create supplies the type that the cast in
 * DataModifier, and so Change, relies on.
 */
using Tolvane.Jigsaw;

namespace Numora.Jigsaw.Saving;

internal sealed class QivJigsawFileHandler : JigsawFileHandler
{
    public QivJigsawDataObject DataModifier => (QivJigsawDataObject)JigsawDataObject;

    public void Change(Action<QivJigsawDataObject> change) => base.Change(_ => change(DataModifier));

    protected override JigsawDataObject Create() => new QivJigsawDataObject();
}
