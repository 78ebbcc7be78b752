namespace Tolvane.Screens;

/// <summary>One screen or popup type and the content that builds it.</summary>
/// <param name="ScreenType">The concrete class.</param>
/// <param name="Template">Content key of its template.</param>
public sealed record ScreenManagerAssetEntry(Type ScreenType, string Template)
{
    public string Label => ScreenType.Name;
}
