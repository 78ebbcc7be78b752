/*
 * Draws the disc in the state that its rung works out from the day's progress at each repaint, so
 * that no state is kept here.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Daily;

/// <summary>
/// A rung passes through these in order during the day, and a new day takes it back to the first.
/// </summary>
internal enum CheckboxState
{
    NotStarted = 0,
    Started = 1,
    Claimed = 2,
}

/// <summary>The disc beside a rung: a lock, a dot or a tick.</summary>
internal sealed class LadderCheckbox : Component
{
    public required PartView Disc { get; init; }

    public required Node Lock { get; init; }

    public required Node Dot { get; init; }

    public required Node Tick { get; init; }

    private static Colours Colour => Theme.Style.Colour;

    public void SetCheckboxState(CheckboxState state)
    {
        Lock.SetActive(state == CheckboxState.NotStarted);
        Dot.SetActive(state == CheckboxState.Started);
        Tick.SetActive(state == CheckboxState.Claimed);
        // The last arm also takes values outside the enum, which would show no mark, since the
        // lines above compare exactly.
        Disc.Part = state switch
        {
            CheckboxState.Claimed => new FlatPart(Colour.Jade),
            CheckboxState.Started => new FlatPart(SKColors.White) { Border = new Border(Colour.HoneyDeep, 7) },
            _ => new FlatPart(Colour.Porcelain) { Border = new Border(new(0xBB, 0xAD, 0xD0), 7) },
        };
    }
}
