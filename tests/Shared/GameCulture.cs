using System.Globalization;
using System.Runtime.CompilerServices;

namespace Tests.Shared;

/// <summary>The game writes numbers the same way on every machine; so does a test that begins without its start.</summary>
internal static class GameCulture
{
    [ModuleInitializer]
    public static void Set()
    {
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
    }
}
