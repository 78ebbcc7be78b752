namespace Engine.Typography;

/// <summary>How a shaped text is set: everything that changes places but not glyphs.</summary>
/// <param name="Spacing">Between letters, as a share of the size.</param>
/// <param name="Even">Lines are about as wide as each other.</param>
internal readonly record struct TextStyle(
    float Size, float Spacing, float LineSpacing, float Stretch, bool Wrap, Overflow Overflow, HorizontalAlign Align, VerticalAlign VerticalAlign,
    bool Even);
