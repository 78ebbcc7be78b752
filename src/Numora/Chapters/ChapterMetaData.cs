using Engine.Scene;
using SkiaSharp;

namespace Numora.Chapters;

internal sealed record ChapterMetaData
{
    public required string chapterName { get; init; }

    /// <summary>Two lines: one that looks, one that invites.</summary>
    public required string chapterDescription { get; init; }

    public required SKColor fontColor { get; init; }

    public required SKColor fontShadowColor { get; init; }

    /// <summary>Effects that can be made before the chapter's landscape.</summary>
    public IReadOnlyList<ITemplate> bgParticles { get; init; } = [];

    public static string KeyOf(int contentIndex) => $"ch_{contentIndex}/MetaData.asset";
}
