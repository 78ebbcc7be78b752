using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.UI.Layout;

/// <summary>Keeps its node clear of notches and bars.</summary>
public sealed class SafeAreaPadding : Component
{
    protected override void OnEnabled() => Node.Rect.AdjustToNotch();
}
