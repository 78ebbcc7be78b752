namespace Engine.Typography;

/// <summary>Glyphs from <paramref name="Start"/> to before <paramref name="End"/>.</summary>
/// <param name="Width">Without spaces at the end.</param>
/// <param name="Size">The largest text size in it.</param>
/// <param name="Ellipsis">The text goes on, but there is no room.</param>
internal readonly record struct TextLine(int Start, int End, float Width, float Size, bool Ellipsis = false);
