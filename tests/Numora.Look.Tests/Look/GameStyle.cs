using Engine.Hosting;
using Numora.Look.Styles;

namespace Numora.Tests.Look;

/// <summary>The style sheet as the game ships it.</summary>
internal static class GameStyle
{
    public static StyleSheet Load()
    {
        using var file = File.OpenRead(Path.Combine(new HostOptions().ContentFolder, "style", "tokens.json"));
        return StyleSheet.Parse(file);
    }
}
