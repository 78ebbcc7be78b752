namespace Numora.Board;

/// <summary>What a level screen gives to the board, in canvas units.</summary>
/// <param name="Width">Of the area that cells and rack share, or that the cells have for themselves.</param>
/// <param name="Height">Of that area.</param>
/// <param name="RackWidth">Of the tray that holds the tiles.</param>
/// <param name="GridShare">The largest share of the height that the cells may take beside a large font.</param>
/// <param name="TrayBeside">The tray has a room of its own beside the cells.</param>
internal readonly record struct BoardRoom(float Width, float Height, float RackWidth, float GridShare = 0.7f, bool TrayBeside = false);

/// <summary>What a level needs of its <see cref="BoardRoom"/>.</summary>
internal readonly record struct BoardNeeds(int Rows, int Columns, int Tiles, bool LargeFont);
