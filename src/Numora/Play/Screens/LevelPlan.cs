using Numora.Board;

namespace Numora.Play.Screens;

/// <summary>Where the parts of a level screen stand, in canvas units from its upper edge, and which buttons it has.</summary>
internal sealed record LevelPlan
{
    public float BoardTop { get; init; } = BoardTemplate.Top;

    /// <summary>The tray ends here.</summary>
    public float BoardBottom { get; init; } = BoardTemplate.Bottom;

    public float ControlsMiddle { get; init; } = 2130;

    /// <summary>The rewards of a level stand on the empty tray. Where they have another place, it leaves once all is solved.</summary>
    public bool KeepsTray { get; init; } = true;

    /// <summary>Left of the two helpers, in this order.</summary>
    public IReadOnlyList<LevelButton> Buttons { get; init; } = [LevelButton.Undo, LevelButton.Reset, LevelButton.Share];
}

internal enum LevelButton
{
    Undo,
    Reset,
    Share,
}
