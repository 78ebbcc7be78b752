using Newtonsoft.Json;

namespace Numora.Board;

/// <summary>One cell of the board: what lies in it, and the complete equations that run through it.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class Cell
{
    public const int NoTile = -1;

    private readonly List<Equation> _validEquations = [];

    public Cell(int i, int j)
    {
        Row = i;
        Column = j;
    }

    [JsonConstructor]
    private Cell()
    {
    }

    public ICellView? CellView { get; set; }

    public Grid? Grid { get; set; }

    [JsonProperty("row")] public int Row { get; private set; }

    [JsonProperty("col")] public int Column { get; private set; }

    /// <summary>The number that a hint placed here for good; not empty locks the cell.</summary>
    [JsonProperty("powerupUsedValue")] public string powerupUsedValue { get; set; } = "";

    /// <summary>A number, an operator, "=", or empty while an input cell holds no tile.</summary>
    [JsonProperty("value")] public string? Value { get; set; }

    [JsonProperty("draggableTileId")] public int DraggableTileId { get; set; } = NoTile;

    [JsonProperty("isInputCell")] public bool IsInputCell { get; set; }

    [JsonProperty("cellType")] public CellType CellType { get; set; }

    [JsonProperty("tileId")] public int TileId { get; set; }

    /// <summary>The live list of the correct and incorrect equations that hold this cell.</summary>
    public IReadOnlyList<Equation> ValidEquations => _validEquations;

    public int ValidEquationsCount => _validEquations.Count;

    public EquationState CellState
    {
        get
        {
            if (_validEquations.Count == 0)
                return EquationState.Invalid;
            return _validEquations.Exists(e => e.EquationState == EquationState.Incorrect)
                ? EquationState.Incorrect
                : EquationState.Correct;
        }
    }

    public void SetValue(string? value)
    {
        Value = value;
        CellType = CellType.Equation;
    }

    public void AddValidEquation(Equation equation)
    {
        if (!_validEquations.Contains(equation))
            _validEquations.Add(equation);
    }

    public void RemoveValidEquation(Equation equation) => _validEquations.Remove(equation);

    /// <summary>The content has changed: checks the equations, shows the result and marks the saved board.</summary>
    public void OnCellUpdated(ActionMetaData actionMetaData) => Grid?.OnCellUpdated(this, actionMetaData);

    public override string ToString() => FormattableString.Invariant($"{Row}_{Column}");
}
