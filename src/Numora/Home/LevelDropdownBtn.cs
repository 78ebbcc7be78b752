using Engine.Scene;
using Numora.Board;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Numora.Home;

/// <summary>The series that was played last, with its next level. Opens a list to choose the other one.</summary>
internal sealed class LevelDropdownBtn : Component
{
    private static readonly (LevelMode Mode, string Name)[] Series = [(LevelMode.Relax, "Relax Level {0}"), (LevelMode.Expert, "Expert Level {0}")];

    private readonly PlayerProgressManager _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();

    public required VelkoText LevelText { get; init; }

    /// <summary>Behind the open list; a tap on it closes the list.</summary>
    public required Node ContentBlocker { get; init; }

    public required Node Content { get; init; }

    /// <summary>One for each series, as the following.</summary>
    public required IReadOnlyList<VelkoText> ModeTexts { get; init; }

    public required IReadOnlyList<PartView> ModeHighlight { get; init; }

    public required SKColor HighlightedColor { get; init; }

    public Action? Chosen { get; set; }

    /// <summary>Whether the list is open.</summary>
    public bool IsActive { get; private set; }

    public void Initialize()
    {
        Show(false);
        SetText();
    }

    public bool GetActiveState() => IsActive;

    public void Toggle() => Show(!IsActive);

    /// <param name="series">Its place in the list.</param>
    public void Choose(int series)
    {
        _playerProgressManager.SetLastLevelMode(Series[series].Mode);
        Show(false);
        SetText();
        Chosen?.Invoke();
    }

    protected override void OnEnabled() => Initialize();

    private void Show(bool list)
    {
        IsActive = list;
        ContentBlocker.SetActive(list);
        Content.SetActive(list);
    }

    private void SetText()
    {
        foreach (var (i, (mode, name)) in Series.Index())
        {
            var isLast = _playerProgressManager.LastOpenedLevelMode == mode;
            var level = _playerProgressManager.GetCurrentLevelIndex(mode) + 1;
            ModeTexts[i].SetText(name, level);
            ModeHighlight[i].Part = new FlatPart(isLast ? HighlightedColor : SKColors.Transparent, 30);
            if (isLast)
                LevelText.SetText(name, level);
        }
    }
}
