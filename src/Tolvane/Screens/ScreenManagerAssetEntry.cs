using Engine.Content;
using Engine.Scene;

namespace Tolvane.Screens;

/// <summary>One screen or popup type and the content that builds it.</summary>
/// <param name="ScreenType">The concrete class.</param>
/// <param name="Template">Content key of its template.</param>
public sealed record ScreenManagerAssetEntry(Type ScreenType, string Template)
{
    public string Label => ScreenType.Name;

    /// <summary>Makes a layout known to the content under the name of its screen.</summary>
    public static ScreenManagerAssetEntry Register(IContentSystem content, ITemplate template)
    {
        var key = $"Screens/{template.ComponentType.Name}";
        content.Register(key, template);
        return new ScreenManagerAssetEntry(template.ComponentType, key);
    }
}
