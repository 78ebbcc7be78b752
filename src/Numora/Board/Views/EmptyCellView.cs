namespace Numora.Board;

/// <summary>A gap: it shows nothing and keeps its place.</summary>
internal sealed class EmptyCellView : BaseCellView;
