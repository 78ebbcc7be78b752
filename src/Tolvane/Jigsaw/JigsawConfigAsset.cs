using Tolvane.Assets;

namespace Tolvane.Jigsaw;

/// <summary>The calendar of events as content.</summary>
public sealed class JigsawConfigAsset(JigsawConfig config) : VelkoAsset
{
    public const string Key = "JigsawConfig";

    public JigsawConfig JigsawConfig => config;
}
