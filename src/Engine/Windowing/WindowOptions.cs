namespace Engine.Windowing;

/// <param name="Title">In the window's bar.</param>
/// <param name="AppId">Names the program to the desktop, e.g. to group its windows.</param>
/// <param name="Icon">An SVG or PNG file, or null.</param>
public sealed record WindowOptions(string Title, string AppId, string? Icon = null);
