namespace Numora.Board;

/// <summary>What a level screen gives to the board, in canvas units.</summary>
/// <param name="Width">Of the area that board and rack share.</param>
/// <param name="Height">Of that area.</param>
/// <param name="RackWidth">Of the tray that holds the tiles.</param>
/// <param name="GridShare">The largest share of the height that the cells may take beside a large font.</param>
internal readonly record struct BoardRoom(float Width, float Height, float RackWidth, float GridShare = 0.7f);

/// <summary>What a level needs of it.</summary>
internal readonly record struct BoardNeeds(int Rows, int Columns, int Tiles, bool LargeFont);
