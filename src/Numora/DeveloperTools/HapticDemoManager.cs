/*
 * Builds a row per clip when enabled and destroys the list when disabled, so enabling it again
 * starts afresh. The rows share its motor, which may be null. CheatsPopup sets CloseClicked once
 * the scene is loaded.
 */
using Engine.Scene;
using Tolvane.Haptics;

namespace Numora.DeveloperTools;

/// <summary>Lists vibrations to try them; going away stops what still plays.</summary>
internal sealed class HapticDemoManager(IHapticMotor? motor) : Component
{
    private const float First = 255;
    private const float Step = 190;

    private Node? _list;

    /// <summary>Who opened the scene puts it away.</summary>
    public Action? CloseClicked { get; set; }

    /// <summary>
    /// Must be set before the component is enabled, because OnEnabled reads it once.
    /// </summary>
    public IReadOnlyList<HapticClip> DemoItems { get; init; } = [];

    protected override void OnEnabled()
    {
        _list = Node.Filling("Clips", Node);
        // Rows stand at 255, 445, 635 and so on.
        for (var i = 0; i < DemoItems.Count; i++)
            AddButton(_list, DemoItems[i], First + (i * Step));
    }

    protected override void OnDisabled()
    {
        if (motor is { IsPlaying: true })
            motor.Stop();
        _list?.Destroy();
    }

    private void AddButton(Node list, HapticClip clip, float y)
    {
        var row = new Node(clip.Name, list);
        row.Rect.Top(0, y, 0, 0);
        row.Add(new HapticButton(motor, clip));
    }
}
