using Engine.Drawing;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>The words of the strip make way while a notice is there.</summary>
internal sealed class NoticeRoom : Component
{
    public required CanvasGroup Group { get; init; }

    protected override void OnLateUpdate()
    {
        Group.Alpha = 1 - (DependencyProvider.TryGetInstance<ScreenManager>()?.NoticeAlpha ?? 0);
        Group.Enabled = Group.Alpha < 1;
    }
}
