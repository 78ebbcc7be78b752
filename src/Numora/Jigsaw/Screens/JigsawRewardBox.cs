/*
 * Shows the reward box of one picture as not collected, claimable or collected, and claims its
 * reward when pressed. Initialize works the state out from the controller, then ShowLabel styles
 * the label and Show switches the picture, tick, glow and claim button. A press on the claim
 * button moves the box straight to collected, without asking the controller again. The text sizes
 * come from outside through SetTextSizes and are kept, because the label needs the other size when
 * it stops being the current one.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Grants.Boxes;
using Numora.Look;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Jigsaw.Screens;

/// <summary>The box of one picture. It asks to be opened when the picture is complete.</summary>
internal sealed class JigsawRewardBox : Component
{
    private static readonly SKColor CurrentText = new(0xFF, 0xE0, 0x8A);

    /// <summary>By picture; the box that opens has the colour of the one that was pressed.</summary>
    private static readonly MysteryBoxType[] Boxes =
    [
        MysteryBoxType.OrangeMysteryBox, MysteryBoxType.GreenMysteryBox, MysteryBoxType.BlueMysteryBox,
        MysteryBoxType.PinkMysteryBox, MysteryBoxType.RedMysteryBox,
    ];

    private QivJigsawController _jigsaw = null!;
    private Action<string> _report = null!;
    /// <summary>
    /// Counts from 0 and picks the entry in Boxes, so it has to stay below the five listed there.
    /// </summary>
    private int _index;
    private bool _isCurrent;
    private (float Usual, float Current) _textSizes;

    public required Image BoxImage { get; init; }

    public required VelkoText PuzzleText { get; init; }

    /// <summary>Behind the label of the current picture.</summary>
    public required Node PuzzleTextBox { get; init; }

    public required VelkoButton ClaimBtn { get; init; }

    public required Node TickObj { get; init; }

    public required Node Glow { get; init; }

    public required Breath Hop { get; init; }

    /// <param name="report">Hears which box was opened.</param>
    public void Initialize(QivJigsawController jigsaw, int index, Action<string> report)
    {
        (_jigsaw, _index, _report) = (jigsaw, index, report);
        // With CurrentPuzzleIndex 2 and only reward 0 collected, box 0 is Collected, box 1
        // Claimable, and boxes 2 and above NotCollected. The index is compared first, so a reward
        // counts only for a picture already passed.
        var state = index >= jigsaw.CurrentPuzzleIndex ? JigsawRewardBoxState.NotCollected
            : jigsaw.JigsawRewardsCollected.Contains(index) ? JigsawRewardBoxState.Collected
            : JigsawRewardBoxState.Claimable;
        PuzzleText.SetText("Puzzle {0}", index + 1);
        ShowLabel(state, isCurrent: index == jigsaw.CurrentPuzzleIndex);
        Show(state);
    }

    /// <param name="usual">Size of the label.</param>
    /// <param name="current">Of that of the current picture.</param>
    public void SetTextSizes(float usual, float current)
    {
        _textSizes = (usual, current);
        // Can run before Initialize; _isCurrent is then false and the usual size is taken.
        // ShowLabel applies the stored sizes again later.
        PuzzleText.FontSize = _isCurrent ? current : usual;
    }

    public void OnClaimButtonClick()
    {
        // The claim button is hidden before the reward is claimed, so the same box cannot be
        // pressed a second time.
        Show(JigsawRewardBoxState.Collected);
        ShowLabel(JigsawRewardBoxState.Collected, isCurrent: false);
        _jigsaw.ClaimReward(Boxes[_index], _index);
        // The id ends in the index from 0, while the label counts from 1: "Puzzle 3" of event E is
        // reported as E_2.
        _report($"{_jigsaw.EventId}_{_index}");
    }

    private void Show(JigsawRewardBoxState state)
    {
        var (isOpen, isClaimable) = (state == JigsawRewardBoxState.Collected, state == JigsawRewardBoxState.Claimable);
        BoxImage.Sprite = Theme.Art(Boxes[_index].Art() + (isOpen ? "-bottom" : ""));
        TickObj.SetActive(isOpen);
        ClaimBtn.Node.SetActive(isClaimable);
        // The label gives way to the claim button, which takes the same place below the box.
        PuzzleText.Node.SetActive(!isClaimable);
        Glow.SetActive(isClaimable);
        Hop.Enabled = isClaimable;
    }

    private void ShowLabel(JigsawRewardBoxState state, bool isCurrent)
    {
        _isCurrent = isCurrent;
        PuzzleTextBox.SetActive(isCurrent);
        SetTextSizes(_textSizes.Usual, _textSizes.Current);
        PuzzleText.Colour = isCurrent ? CurrentText
            : state == JigsawRewardBoxState.Collected ? Theme.Style.Colour.JadeDeep
            : Theme.Style.Colour.InkSoft;
    }
}

internal enum JigsawRewardBoxState
{
    /// <summary>The picture is not complete.</summary>
    NotCollected = 0,
    Collected = 1,
    /// <summary>
    /// The picture is complete and its reward has not been taken.
    /// </summary>
    Claimable = 2,
}
