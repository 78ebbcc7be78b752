using System.Numerics;
using Engine.Scene;
using Engine.Widgets;

namespace Tolvane.UI.Widgets;

/// <param name="Threshold">Place along the bar, 0 to 1.</param>
/// <param name="TextValue">Shown on the marker.</param>
/// <param name="IsClaimed">Its reward is taken.</param>
public record CheckpointProgressBarCheckpointData(float Threshold, string? TextValue = null, bool IsClaimed = false)
{
    public int TotalItemsCollected { get; init; }

    public int CheckpointTarget { get; init; }

    public int CheckpointIndex { get; init; }
}

public sealed record CheckpointProgressBarData(float SliderValue, IReadOnlyList<CheckpointProgressBarCheckpointData> Checkpoints);

/// <summary>A bar with markers along its width.</summary>
public sealed class CheckpointProgressBar : Component
{
    private readonly List<ProgressBarCheckpointTemplate> _checkpoints = [];

    public required Slider Slider { get; init; }

    /// <summary>Makes a marker.</summary>
    public required ITemplate CheckpointTemplate { get; init; }

    /// <summary>As wide as the bar; the markers are its only children.</summary>
    public required Node CheckpointsParent { get; init; }

    public IReadOnlyList<ProgressBarCheckpointTemplate> Checkpoints => _checkpoints;

    public void SetupUsingData(CheckpointProgressBarData data)
    {
        UpdateProgressBar(data.SliderValue);
        for (var i = CheckpointsParent.ChildCount - 1; i >= 0; i--)
            CheckpointsParent.Children[i].DestroyNow();
        _checkpoints.Clear();
        foreach (var checkpoint in data.Checkpoints)
            AddMarker(checkpoint);
    }

    public void UpdateCheckpointData(int index, CheckpointProgressBarCheckpointData checkpoint) =>
        _checkpoints.ElementAtOrDefault(index)?.Setup(checkpoint);

    public void UpdateProgressBar(float value) => Slider.Value = value;

    /// <summary>The place is a share of the parent's width, so that it stays right when the window changes.</summary>
    private void AddMarker(CheckpointProgressBarCheckpointData checkpoint)
    {
        var marker = (ProgressBarCheckpointTemplate)CheckpointTemplate.Create(CheckpointsParent);
        var rect = marker.Node.Rect;
        rect.AnchorMin = new Vector2(checkpoint.Threshold, rect.AnchorMin.Y);
        rect.AnchorMax = new Vector2(checkpoint.Threshold, rect.AnchorMax.Y);
        rect.AnchoredPosition = new Vector2(0, rect.AnchoredPosition.Y);
        _checkpoints.Add(marker);
        marker.Setup(checkpoint);
    }
}
