/*
 * Builds the row of blocks and the answer options for an equation, and plays what an answer
 * triggers. SetupEquationOnUI returns the old blocks to their pools, adds new ones in reading
 * order, and has PlaceRow scale and centre them. The handler calls ShowRightAnswer or
 * ShowWrongAnswer and then PlayEquationTransition, which calls back for the next equation while
 * the rows are invisible.
 */
using System.Globalization;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.BonusPuzzle.Blocks;
using Numora.BonusPuzzle.Equations;
using Numora.Look.Widgets;
using Tolvane.Common;
using Tolvane.Containers;

namespace Numora.BonusPuzzle.Run;

/// <summary>The equation on the board with its answers, and what an answer sets off.</summary>
internal sealed partial class BonusPuzzleGameBoardScreen
{
    private const float BlockStagger = 0.05f;
    private const float RoomForBlocks = 994;

    /// <summary>Of the bed around the blocks.</summary>
    private const float BedMargin = 0.1f;

    private readonly ComponentObjectPool<BonusPuzzleEquationValueBlock> _valueBlocks = new(BlockTemplates.Value);
    private readonly ComponentObjectPool<BonusPuzzleEquationSymbolBlock> _symbolBlocks = new(BlockTemplates.Symbol);
    private readonly ComponentObjectPool<BonusPuzzleEquationEmptyBlock> _emptyBlocks = new(BlockTemplates.Empty);
    private readonly ComponentObjectPool<BonusPuzzleEquationOptionBlock> _optionBlocks = new(BlockTemplates.Option);
    /// <summary>
    /// Blocks in use, in reading order: Add derives the fade-in delay from the count, PlaceRow the
    /// position from the index.
    /// </summary>
    private readonly List<EquationBlock> _row = [];
    private readonly List<BonusPuzzleEquationOptionBlock> _options = [];

    public CanvasGroup EquationRow { get; set; } = null!;

    /// <summary>What the blocks lie on.</summary>
    public PartView EquationBed { get; set; } = null!;

    public CanvasGroup OptionsRow { get; set; } = null!;

    /// <summary>Where the answers lie.</summary>
    public IReadOnlyList<Node> OptionPlaces { get; set; } = [];

    public void SetupEquationOnUI(BonusPuzzleEquationStruct equation)
    {
        ReturnBlocks();
        for (var i = 0; i < equation.Numbers.Count; i++)
        {
            // Numbers and symbols alternate: three numbers with two symbols, the equals sign and
            // the empty block make a row of seven.
            Add(_valueBlocks).Initialize(Digits(equation.Numbers[i]));
            if (i < equation.Symbols.Count)
                Add(_symbolBlocks).Initialize(GetSymbolString(equation.Symbols[i]));
        }

        Add(_symbolBlocks).Initialize(GetSymbolString(SymbolType.Equal));
        Add(_emptyBlocks).Initialize(equation.CorrectAnswer);
        PlaceRow();
        // Zip stops at the shorter side, so an option without a place is not shown.
        foreach (var (place, answer) in OptionPlaces.Zip(equation.Options))
        {
            var option = _optionBlocks.Get(place);
            // Correctness is decided by value, not by position. Until the run has started, options
            // come locked.
            option.Initialize(Digits(answer), answer == equation.CorrectAnswer, isLocked: !_isGameStarted);
            _options.Add(option);
        }
    }

    /// <param name="streak">Right answers in a row.</param>
    /// <param name="points">Of this one.</param>
    /// <param name="score">With them.</param>
    public void ShowRightAnswer(int streak, int points, int score)
    {
        if (streak > 1)
            StreakBorder.UpdateStreakVisuals(streak);
        // Numbers and the empty block take part in the effect; operators and the equals sign do
        // not.
        StreakBorder.OnCorrectAnswer(_row.Where(block => block is not BonusPuzzleEquationSymbolBlock));
        Gems.ShowStreakLabel(streak);
        Gems.PlayGemScoreAnimation(points, score, _life.Token).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    public void ShowWrongAnswer()
    {
        StreakBorder.StopParticles();
        Gems.HideStreakLabel();
    }

    /// <summary>The rows fade out, change and come back.</summary>
    public async Task PlayEquationTransition(float delay, float totalDuration, Action onMidpointSwap)
    {
        var half = totalDuration / 2;
        await Delay.Seconds(delay, _life.Token);
        Fade(0, half, Ease.InQuad);
        await Delay.Seconds(half, _life.Token);
        // The time may have run out during the two delays. The ending has then cleared the board,
        // and fading in a new equation would undo that.
        if (_run.IsOver)
            return;

        onMidpointSwap();
        Fade(1, half, Ease.OutQuad);
    }

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Anything without a case of its own is drawn as the equals sign, SymbolType.Equal included.
    /// </summary>
    private static string GetSymbolString(SymbolType symbol) => symbol switch
    {
        SymbolType.Add => "+",
        SymbolType.Subtract => "−",
        SymbolType.Multiply => "×",
        SymbolType.Divide => "/",
        _ => "=",
    };

    private void Fade(float to, float seconds, Ease ease)
    {
        Tween.Alpha(EquationRow, to, seconds, ease);
        Tween.Alpha(OptionsRow, to, seconds, ease);
    }

    private void UnlockAnswers() => _options.ForEach(option => option.OptionButton.IsLocked = false);

    private void LockAnswers() => _options.ForEach(option => option.OptionButton.IsLocked = true);

    private T Add<T>(ComponentObjectPool<T> pool)
        where T : EquationBlock
    {
        var block = pool.Get(EquationRow.Node);
        // The count is read before the block joins the row, so the first starts at once and the
        // seventh after 6 * 0.05 = 0.3 s.
        block.PlayFadeInAnimation(_row.Count * BlockStagger);
        _row.Add(block);
        return block;
    }

    private void PlaceRow()
    {
        // Blocks shrink only when a row at full size would exceed the room: seven blocks get at
        // most 994 / 7 = 142 each.
        var cell = Math.Min(EquationBlock.Size, RoomForBlocks / _row.Count);
        for (var i = 0; i < _row.Count; i++)
        {
            var rect = _row[i].Node.Rect;
            rect.Scale = cell / EquationBlock.Size;
            // Centres the row on 0: with seven blocks the factors run from -3 to 3, so at a cell
            // of 142 the outer ones lie at -426 and 426.
            rect.AnchoredPosition = new((i - (_row.Count - 1) / 2f) * cell, 0);
        }

        // Margins are a tenth of a cell on each side, so they shrink with the blocks: seven at 142
        // give a width of 7.2 * 142 = 1022.4.
        EquationBed.Node.Rect.SizeDelta = new((_row.Count + 2 * BedMargin) * cell, (1 + 2 * BedMargin) * cell + BoardLayout.BedFoot);
    }

    private void ReturnBlocks()
    {
        _valueBlocks.ReturnAll();
        _symbolBlocks.ReturnAll();
        _emptyBlocks.ReturnAll();
        _optionBlocks.ReturnAll();
        // The lists must be emptied with the pools. Blocks left in them would be counted by
        // PlaceRow, which would make the new row too small and off centre.
        _row.Clear();
        _options.Clear();
    }

    /// <summary>
    /// Comes after the life token is cancelled, because a pending transition could otherwise still
    /// ask the pools for blocks.
    /// </summary>
    private void DisposeBlocks()
    {
        _valueBlocks.Dispose();
        _symbolBlocks.Dispose();
        _emptyBlocks.Dispose();
        _optionBlocks.Dispose();
    }
}
