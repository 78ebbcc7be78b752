namespace Engine.Typography;

public enum FontWeight
{
    SemiBold,
    Bold,
    ExtraBold,
}

public enum HorizontalAlign
{
    Left,
    Centre,
    Right,

    /// <summary>The middle of the ink, not of the advance: for numbers on tiles.</summary>
    InkCentre,
}

public enum VerticalAlign
{
    Top,

    /// <summary>Centred on the capitals of the lines.</summary>
    Middle,
    Bottom,
}

public enum Overflow
{
    Visible,
    Ellipsis,
}
