namespace Engine.Windowing;

/// <param name="Title">In the window's bar.</param>
/// <param name="AppId">Names the program to the desktop, e.g. to group its windows.</param>
/// <param name="Icon">An SVG or PNG file, or null.</param>
/// <param name="FirstShape">Width by height of the window at the very first start; that of the smallest canvas when not given.</param>
public sealed record WindowOptions(string Title, string AppId, string? Icon = null, float? FirstShape = null);
