using Engine.Drawing;
using Engine.Scene;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>What stands at the lower edge of the window makes way while a notice is there.</summary>
internal sealed class NoticeRoom : Component
{
    public required CanvasGroup Group { get; init; }

    /// <summary>Not while something else lies below it.</summary>
    public Func<bool> IsLowest { get; init; } = () => true;

    protected override void OnLateUpdate()
    {
        var notice = DependencyProvider.TryGetInstance<ScreenManager>()?.NoticeAlpha ?? 0;
        Group.Alpha = notice > 0 && IsLowest() ? 1 - notice : 1;
        Group.Enabled = Group.Alpha < 1;
    }
}
