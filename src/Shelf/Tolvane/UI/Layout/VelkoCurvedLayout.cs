using Engine.Layout;

namespace Tolvane.UI.Layout;

/// <summary>Children along an arc, such as badges under a curved title.</summary>
public sealed class VelkoCurvedLayout : ArcGroup;
