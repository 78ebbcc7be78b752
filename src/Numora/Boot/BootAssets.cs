using Engine.Content;

namespace Numora.Boot;

/// <summary>The configuration that managers take from the boot, one asset of each type. A missing one switches its feature off.</summary>
internal static class BootAssets
{
    public static IReadOnlyList<object> Make(IContentSystem content) =>
    [
        ScreenCatalogue.Register(content),
    ];
}
