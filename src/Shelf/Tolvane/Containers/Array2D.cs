namespace Tolvane.Containers;

/// <summary>A grid in one array, row after row. Only the array's own bounds are checked: an x beyond the width is in a later row.</summary>
public sealed class Array2D<T>(int x, int y)
{
    private readonly T?[] _singleArray = new T?[x * y];

    public int Width => x;

    public int Height => y;

    public T? this[int column, int row]
    {
        get => _singleArray[column + (row * x)];
        set => _singleArray[column + (row * x)] = value;
    }
}
