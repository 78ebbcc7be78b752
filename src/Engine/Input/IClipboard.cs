namespace Engine.Input;

/// <summary>The system's clipboard for plain text.</summary>
public interface IClipboard
{
    string Text { get; set; }
}

/// <summary>Stands in where no window gives a clipboard.</summary>
public sealed class MemoryClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
